/** Props of texts in parts with a fixed height, such as bars. They limit the system's text enlargement. */
export const barText = { maxFontSizeMultiplier: 1.4 };
