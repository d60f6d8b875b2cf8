import type { AdvertRecord } from '#/net/contract/system';
import { BEACH_TAKE, CLIP_SECONDS, takeClip } from '../film';

const createAdvert = (url: string, ID: number, Title: string): AdvertRecord => ({
  ID,
  Title,
  Type: 1,
  Image: `${url}/pictures/advert/${ID}.webp`,
  // Opens the product list in the app, as the sandbox has no web page for it.
  Goto: `${url}/?link=vazirod://productlist?id=1`,
  Duration: 5,
});

export const feedAdverts = (url: string) =>
  [
    createAdvert(url, 101, '週末去海邊，露營裝備低至六折'),
    {
      ...createAdvert(url, 102, '把假期還給自己，海島三天兩夜'),
      Type: 3,
      Video: takeClip(url, BEACH_TAKE, 102).address,
      Duration: CLIP_SECONDS,
    },
  ].map((advert) => ({ place: 'HomeOpen' as const, advert }));

/** The full-screen launch advert, which `openSandbox` adds to the sample data. */
export const launchAdvert = (url: string) => ({
  place: 'LaunchOpen' as const,
  advert: {
    ...createAdvert(url, 100, '週末出走計劃，會員專享旅行禮遇'),
    Image: `${url}/pictures/launch/100.webp?size=780x1688`,
    Duration: 3,
    LaunchInterval: 30,
  },
});
