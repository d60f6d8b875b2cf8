/** Other screens raise one of these before they go to the news tab, which turns to that channel and lowers it. */
export const newsSteering = {
  /** More lives are wanted, those of the shop. */
  VendoraMoreLive: false,
  /** A micro headline has been published. */
  CreateNewsImages: false,
  /** A micro video has been published. */
  CreateNewsVideo: false,
};
