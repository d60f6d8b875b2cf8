/** In browsers, index.html itself shows the logo until the app is rendered. */
export const hideSplash = () => document.getElementById('splash')?.remove();
