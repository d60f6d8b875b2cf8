export const LIVE_STATUS = { notice: 0, living: 2, ended: 3, replay: 4, resting: 5 } as const;
export const LIVE_KIND = { shop: 1, entertainment: 2 } as const;

const { notice, living, replay } = LIVE_STATUS;

const TAG_TEXTS: Partial<Record<number, string>> = { [notice]: '直播預告', [living]: '正在直播', [replay]: '直播回放' };

/** Text of the label for a live's state in the short-video feed and its search. */
export const getLivePlayStatus = (status: number) => TAG_TEXTS[status] ?? '休息中';

/** Text of the button that opens a live in this state. */
export const getLivePlayButtonText = (status: number) => (status !== living && TAG_TEXTS[status]) || '進入直播';
