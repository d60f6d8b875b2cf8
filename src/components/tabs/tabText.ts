/** The bars of tabs have a fixed height, so their text follows the system's text size only so far. */
export const tabText = { maxFontSizeMultiplier: 1.4 };
