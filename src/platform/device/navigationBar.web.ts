/** The system's bars are out of a page's reach. */
export const setNavigationBarHidden = () => {};
