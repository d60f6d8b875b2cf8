export const useTitleFocus = () => undefined;
