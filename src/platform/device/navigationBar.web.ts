/** Web pages cannot control the system's bars. */
export const setNavigationBarHidden = () => {};
