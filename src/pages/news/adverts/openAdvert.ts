import { reportADInfo } from '#/features/behaviour';
import type { AdvertRecord } from '#/net/contract/system';
import { openAddress } from '#/platform/connections/links';
import { reportError } from '#/platform/reportError';

/** Reports the click on an advert and opens the advertiser's page or app. */
export function openAdvert({ ID, Goto }: AdvertRecord) {
  if (!Goto) return;
  reportADInfo(ID);
  openAddress(Goto).catch(reportError);
}
