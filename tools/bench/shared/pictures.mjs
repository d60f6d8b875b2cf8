// Scripts cannot count the frames that the browser's compositor shows, so these are read from the browser's trace.

/** Times at which a new frame was shown during `action`, on the page's clock. */
export async function recordPictures({ page, session }, action) {
  const events = [];
  const collect = ({ value }) => events.push(...value);
  session.on('Tracing.dataCollected', collect);
  const includedCategories = ['blink.user_timing', 'disabled-by-default-devtools.timeline.frame'];
  await session.send('Tracing.start', { traceConfig: { includedCategories, excludedCategories: ['*'] } });
  const zero = await page.evaluate(() => performance.mark('zero').startTime);
  await action();
  const completed = new Promise((resolve) => session.once('Tracing.tracingComplete', resolve));
  await session.send('Tracing.end');
  await completed;
  session.off('Tracing.dataCollected', collect);

  const mark = events.find(({ name }) => name === 'zero');
  const drawn = events.filter(({ name, pid }) => name === 'DrawFrame' && pid === mark.pid);
  return drawn.map(({ ts }) => zero + (ts - mark.ts) / 1000).sort((a, b) => a - b);
}
