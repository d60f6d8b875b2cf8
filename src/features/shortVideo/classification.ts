/** The kinds of the short-video tab, by the service's category ids. */
export const classification = {
  follow: 1,
  recommendation: 2,
  microVideo: 4,
  shortPlay: 29,
  live: 30,
  screeningRoom: 100,
} as const;
