/** Lets the mouse drag rows as a finger does. Needed only in browsers. */
export function watchMouseDrags() {}
