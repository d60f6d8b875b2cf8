export const killApp = {
  exit() {
    window.close();
    // A page that the user opened may not close itself.
    window.location.replace('about:blank');
  },
  restart: async () => window.location.reload(),
};
