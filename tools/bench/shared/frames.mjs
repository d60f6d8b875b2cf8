/** Runs in the page: records the time of every frame. */
function noteFrames(look) {
  const watch = { frames: [], isOn: true };
  requestAnimationFrame(function note(time) {
    if (!watch.isOn) return;
    const sinceLast = time - (watch.frames.at(-1)?.time ?? time);
    watch.frames.push({ time, ...look?.(sinceLast) });
    requestAnimationFrame(note);
  });
  return watch;
}

/** Records the page's animation frames during `action`. `look`, a handle of a page's function, adds data to each. */
export async function recordFrames(page, action, look) {
  const watch = await page.evaluateHandle(noteFrames, look);
  await action();
  const frames = await watch.evaluate((state) => {
    state.isOn = false;
    return state.frames;
  });
  await watch.dispose();
  return frames;
}
