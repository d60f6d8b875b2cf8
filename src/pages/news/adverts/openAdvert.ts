import { reportADInfo } from '#/features/behaviour';
import type { AdvertRecord } from '#/net/contract/system';
import { ignoreError } from '#/platform/ignoreError';
import { canOpenAddress, openAddress } from '#/platform/connections/links';

/** Counts the press and opens the advertiser's page or app, if the device can. */
export function openAdvert({ ID, Goto }: AdvertRecord) {
  if (!Goto) return;
  reportADInfo(ID);
  canOpenAddress(Goto)
    .then((canOpen) => (canOpen ? openAddress(Goto) : undefined))
    .catch(ignoreError);
}
