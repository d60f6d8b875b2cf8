// The app passes no `linking` prop, so the navigation container needs only an initial state that resolves to undefined
// synchronously.
const getInitialState = () => ({ then: (take) => take(undefined) });

export const useLinking = () => ({ getInitialState });
