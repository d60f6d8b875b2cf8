/** Another screen sets one of these and then opens the news tab, which shows the channel for it and resets the flag. */
export const newsTabFlags = {
  /** More lives are wanted, those of the shop. */
  VendoraMoreLive: false,
  /** A micro headline has been published. */
  CreateNewsImages: false,
  /** A micro video has been published. */
  CreateNewsVideo: false,
};
