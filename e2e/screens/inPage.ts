// These functions run in the page, so each stands by itself.

/** What is wrong with that which a person sees now. */
export function findFlaw() {
  const inSight = [...document.querySelectorAll('#root *')].filter((element) => {
    const { top, right, bottom, left } = element.getBoundingClientRect();
    const isInWindow = right > 0 && bottom > 0 && left < innerWidth && top < innerHeight;
    // A passing message does not fill a blank page.
    const isOfPage = !element.closest('[aria-hidden=true], [role=alert]');
    return isInWindow && isOfPage && element.checkVisibility({ opacityProperty: true });
  });
  const texts = inSight.filter((element) => !element.childElementCount).map((element) => element.textContent);
  if (texts.includes('頁面加載失敗')) return 'it has crashed';
  if (texts.includes('KestroKestrovia')) return 'it is still loading';
  if (inSight.some((element) => element.matches('[role=progressbar]:not([aria-valuenow])'))) return 'an indicator runs';
  const garbled = texts.find((text) => /undefined(?! error)|NaN|\[object Object\]|Invalid Date/.test(text));
  if (garbled) return `it shows "${garbled}"`;
  if (!texts.some(Boolean) && !inSight.some((element) => element.matches('img, video, iframe'))) return 'it is blank';
}

/** Nobody watches, so what slides or fades may arrive at once. */
export function finishMoves() {
  for (const move of document.getAnimations()) if (move.effect?.getComputedTiming().endTime !== Infinity) move.finish();
}

/** What is still there when a screen has been left. */
export function findLeftover() {
  if (globalThis.workbench.depth() !== 1) return `${globalThis.workbench.route()?.name} has opened`;
  return document.querySelector('[role=dialog], [role=alertdialog], [role=alert]')?.outerHTML;
}

/** Gives the function that puts the store and the phone's storage back to how they are now. */
export function keepState() {
  const [state, stored] = [globalThis.workbench.state(), { ...localStorage }];
  return () => {
    globalThis.workbench.rewind(state);
    localStorage.clear();
    Object.assign(localStorage, stored);
  };
}
