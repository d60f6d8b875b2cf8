import type { AdvertRecord } from '#/net/contract/system';
import { BEACH_TAKE, CLIP_SECONDS, takeClip } from '../film';

const advert = (url: string, ID: number, Title: string): AdvertRecord => ({
  ID,
  Title,
  Type: 1,
  Image: `${url}/pictures/advert/${ID}.webp`,
  // The shop's web site is not part of the sandbox, so the link opens the app.
  Goto: `${url}/?link=vazirod://productlist?id=1`,
  Duration: 5,
});

export const feedAdverts = (url: string) =>
  [
    advert(url, 101, '週末去海邊，露營裝備低至六折'),
    {
      ...advert(url, 102, '把假期還給自己，海島三天兩夜'),
      Type: 3,
      Video: takeClip(url, BEACH_TAKE, 102).address,
      Duration: CLIP_SECONDS,
    },
  ].map((one) => ({ place: 'HomeOpen' as const, advert: one }));

/** The full-screen launch advert. It is not part of the sample data, because it would cover the app in every test. */
export const launchAdvert = (url: string) => ({
  place: 'LaunchOpen' as const,
  advert: {
    ...advert(url, 100, '週末出走計劃，會員專享旅行禮遇'),
    Image: `${url}/pictures/launch/100.webp?size=780x1688`,
    Duration: 3,
    LaunchInterval: 30,
  },
});
