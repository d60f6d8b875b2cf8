/** Text props of tab labels. They limit the system's text enlargement, since tab bars have a fixed height. */
export const tabText = { maxFontSizeMultiplier: 1.4 };
