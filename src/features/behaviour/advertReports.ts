import { getADById, postADStat } from '#/net/endpoints/system';
import { reportError } from '#/platform/reportError';

/** Counts the opening of an advert's link. */
export function reportADInfo(ID: number) {
  if (ID > 0) getADById({ query: { ID }, showError: false }).catch(reportError);
}

/** Counts the seconds for which a video advert was watched. */
export function reportVideoADInfo(ID: number, seconds: number) {
  if (ID && seconds)
    postADStat({ body: { ID, Type: 1, Data: Math.floor(seconds) }, showError: false }).catch(reportError);
}
