/** Category ids of the pages in the short-video tab. */
export const classification = {
  follow: 1,
  recommendation: 2,
  microVideo: 4,
  shortPlay: 29,
  live: 30,
  screeningRoom: 100,
} as const;
