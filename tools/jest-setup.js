// Hides the deprecation warning of InteractionManager, which the stack navigator still uses.
const { warn } = console;
console.warn = (...told) => {
  if (!String(told[0]).startsWith('InteractionManager has been deprecated')) warn(...told);
};
