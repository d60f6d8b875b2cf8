// React tells its developer tools of every change that it has made; this takes their place.

/** Runs before the page's scripts. */
function watchReact() {
  const DRAWN = 1;
  globalThis.redrawn = [];

  /** The components of a tree that were drawn anew; those below an unchanged `child` keep the marks of earlier times. */
  function collect(fiber, found) {
    if (fiber.flags & DRAWN) found.push(fiber);
    if (fiber.child === fiber.alternate?.child) return found;
    for (let { child } = fiber; child; child = child.sibling) collect(child, found);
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

/** Starts the app again with React under watch. */
export async function watchRedraws(page) {
  await page.addInitScript(watchReact);
  await page.reload();
  await page.waitForFunction(() => globalThis.workbench?.ready());
}

/** How many components were drawn anew while `action` ran, and in how many elements of the selector they stand. */
export async function countRedraws(page, selector, action) {
  await page.evaluate(() => void (globalThis.redrawn = []));
  await action();
  return page.evaluate((places) => {
    const within = globalThis.redrawn.map((element) => element?.closest(places)).filter((place) => place);
    return { components: globalThis.redrawn.length, places: new Set(within).size };
  }, selector);
}
