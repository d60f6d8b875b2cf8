/** The page itself shows the logo until the app takes its place. */
export const hideSplash = () => document.getElementById('splash')?.remove();
