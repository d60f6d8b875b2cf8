export const useTitleFocus = () => null;
