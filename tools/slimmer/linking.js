// All that the navigation container wants of links while it is given none: it reads no state from the address, at once.
const getInitialState = () => ({ then: (take) => take(undefined) });

export const useLinking = () => ({ getInitialState });
