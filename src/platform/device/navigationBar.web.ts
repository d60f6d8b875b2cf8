// Web pages cannot control the system's bars.
export const setNavigationBarHidden = () => {};
export const NavigationButtons = () => null;
export const BlackPageBars = () => null;
