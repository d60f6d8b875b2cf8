// The stack navigator uses it, whatever the app does.
const { warn } = console;
console.warn = (...told) => {
  if (!String(told[0]).startsWith('InteractionManager has been deprecated')) warn(...told);
};
