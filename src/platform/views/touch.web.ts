/** In a portrait window index.html rotates a landscape app, while touch coordinates stay relative to the window. */
export const isTurned = () =>
  document.documentElement.classList.contains('landscape') && matchMedia('(orientation: portrait)').matches;

/** Distance in px up to which a touch is a tap, and a press of the mouse a click. */
export const TAP_DISTANCE = 10;

/** Style for views that handle drags themselves: no surrounding view scrolls. */
export const keepsDrags = { touchAction: 'none', userSelect: 'none' };
/** Style for views that handle horizontal drags themselves: surrounding views still scroll vertically. */
export const keepsSidewaysDrags = { touchAction: 'pan-y', userSelect: 'none' };

/** Elements inside which a drag moves a slider's thumb or selects text. */
export const SLIDERS_AND_FIELDS = '[role=slider], input, textarea';

/** The horizontal row that a drag from here scrolls. */
export function rowAround(target: EventTarget | null) {
  for (let element = target as HTMLElement | null; element; element = element.parentElement) {
    if (element.matches(SLIDERS_AND_FIELDS)) return;
    if (element.scrollWidth > element.clientWidth && /auto|scroll/.test(getComputedStyle(element).overflowX))
      return element;
  }
}
