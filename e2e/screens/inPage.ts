// These functions run inside the page, so they cannot use anything from outside, except types.
import type axeCore from 'axe-core';

export function findFlaw() {
  const inSight = [...document.querySelectorAll('#root *')].filter((element) => {
    const { top, right, bottom, left } = element.getBoundingClientRect();
    const isInWindow = right > 0 && bottom > 0 && left < innerWidth && top < innerHeight;
    // Toasts do not count as content.
    const isOfPage = !element.closest('[aria-hidden=true], [role=alert]');
    return isInWindow && isOfPage && element.checkVisibility({ opacityProperty: true });
  });
  const texts = inSight.filter((element) => !element.childElementCount).map((element) => element.textContent);
  if (texts.includes('頁面加載失敗')) return 'it has crashed';
  // The text that `StatusView` shows while a page loads.
  if (texts.includes('KestroKestrovia')) return 'it is still loading';
  if (inSight.some((element) => element.matches('[role=progressbar]:not([aria-valuenow])'))) return 'an indicator runs';
  const garbled = texts.find((text) => /undefined|NaN|\[object Object\]|Invalid Date/.test(text));
  if (garbled) return `it shows "${garbled}"`;
  const cut = inSight.find((element) => {
    if (element.childElementCount || !element.textContent) return false;
    // Scrollable rows continue beyond the window; a shortened text holds its parts at full length.
    for (let outer = element.parentElement; outer; outer = outer.parentElement) {
      const { overflowX, textOverflow } = getComputedStyle(outer);
      if (/auto|scroll/.test(overflowX) || textOverflow === 'ellipsis') return false;
    }
    return element.getBoundingClientRect().right > innerWidth + 1;
  });
  if (cut) return `"${cut.textContent}" runs out of the window`;
  if (!texts.some(Boolean) && !inSight.some((element) => element.matches('img, video, iframe'))) return 'it is blank';
}

/** What the visible screen lacks for people who use a screen reader or a keyboard. */
export async function findBarriers() {
  const { axe } = globalThis as unknown as { axe: typeof axeCore };
  const { violations } = await axe.run({
    runOnly: ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa'],
    rules: {
      // The colours are prescribed, those of links too.
      'color-contrast': { enabled: false },
      'link-in-text-block': { enabled: false },
      // `index.html` keeps the keyboard out by a style that axe does not know.
      'aria-hidden-focus': { enabled: false },
      // Browsers themselves let the keyboard scroll what has no buttons.
      'scrollable-region-focusable': { enabled: false },
    },
    resultTypes: ['violations'],
  });
  return violations.flatMap(({ id, nodes }) => nodes.map(({ html }) => `${id}: ${html}`));
}

export function finishMoves() {
  for (const move of document.getAnimations()) if (move.effect?.getComputedTiming().endTime !== Infinity) move.finish();
}

export function findLeftover() {
  if (globalThis.workbench.depth() !== 1) return `${globalThis.workbench.route()?.name} has opened`;
  return document.querySelector('[role=dialog], [role=alertdialog], [role=alert]')?.outerHTML;
}

/** Saves the app's store and storage. Returns a function that restores them. */
export function keepState() {
  const state = globalThis.workbench.state();
  const stored = { ...localStorage };
  return () => {
    globalThis.workbench.rewind(state);
    localStorage.clear();
    Object.assign(localStorage, stored);
  };
}
