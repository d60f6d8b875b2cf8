/** Text props of titles and tabs. They limit the system's text enlargement, since their bars have a fixed height. */
export const barText = { maxFontSizeMultiplier: 1.4 };
