/** Tells the news tab which channel to show next: a screen sets a flag and opens the tab, which resets the flag. */
export const newsTabFlags = {
  /** Show the shop's live broadcasts. */
  VendoraMoreLive: false,
  /** Show the micro headline that was just published. */
  CreateNewsImages: false,
  /** Show the short video that was just published. */
  CreateNewsVideo: false,
};
