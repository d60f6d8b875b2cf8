import { firstCategoryIDs, hallClassifies, newsCategories, videoCategories } from './categories';
import { gathers, liveGifts, mallBanners } from './mall';
import { createPeople } from './people';
import { appVersions, regions, shopConfig, sysConfig } from './system';

export type { User } from './people';
export type World = ReturnType<typeof createWorld>;

interface Surroundings {
  /** Where the sandbox answers; pictures and media have whole addresses. */
  url: string;
  onVerifyCode?: (receiver: string, code: string) => void;
}

/** All that the services know, as it is before the first request. */
export function createWorld({ url, onVerifyCode }: Surroundings) {
  return {
    url,
    onVerifyCode,
    users: createPeople(url),
    sysConfig: sysConfig(url),
    appVersions: appVersions(url),
    shopConfig,
    regions,
    newsCategories,
    firstCategoryIDs,
    videoCategories,
    hallClassifies,
    gathers,
    mallBanners: mallBanners(url),
    liveGifts: liveGifts(url),
  };
}
