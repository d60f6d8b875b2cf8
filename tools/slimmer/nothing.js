function LeftOut() {
  throw new Error('This part of a library is left out of the browser build: see tools/slimmer.');
}

export {
  LeftOut as default,
  LeftOut as getActionFromState,
  LeftOut as getStateFromPath,
  LeftOut as Header,
  LeftOut as HeaderBackButton,
  LeftOut as TabBar,
};
