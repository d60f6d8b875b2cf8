// React reports every commit to its developer tools; this file takes their place to count renders.

/** Runs before the page's scripts: installs the hook that React calls. */
function watchReact() {
  /** React's flag `PerformedWork`. */
  const DRAWN = 1;
  globalThis.redrawn = [];

  /** Collects the rendered components of a tree. Below an unchanged `child`, the flags are from earlier commits. */
  function collect(fiber, found) {
    if (fiber.flags & DRAWN) found.push(fiber);
    if (fiber.child === fiber.alternate?.child) return found;
    for (let child = fiber.child; child; child = child.sibling) collect(child, found);
    return found;
  }

  function elementOf(fiber) {
    while (fiber && !(fiber.stateNode instanceof Element)) fiber = fiber.child;
    return fiber?.stateNode;
  }

  globalThis.__REACT_DEVTOOLS_GLOBAL_HOOK__ = {
    supportsFiber: true,
    inject: () => 1,
    onCommitFiberUnmount() {},
    onCommitFiberRoot: (_, { current }) => globalThis.redrawn.push(...collect(current, []).map(elementOf)),
  };
}

/** Restarts the app and counts its renders from the first one on. */
export async function watchRedraws(page) {
  await page.addInitScript(watchReact);
  await page.reload();
  await page.waitForFunction(() => globalThis.workbench?.ready());
}

/** Counts the components rendered during `action`, and the elements matching the selector that contain them. */
export async function countRedraws(page, selector, action) {
  await page.evaluate(() => void (globalThis.redrawn = []));
  await action();
  return page.evaluate((wanted) => {
    const within = globalThis.redrawn.map((element) => element?.closest(wanted)).filter((place) => place);
    return { components: globalThis.redrawn.length, places: new Set(within).size };
  }, selector);
}
