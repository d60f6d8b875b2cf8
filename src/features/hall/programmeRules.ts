import { PERMISSION } from '#/features/episodes';
import type { Resource, VideoHistoryEntry } from '#/net/contract/hall';

// Ids of the screening hall's main categories.
export const RECOMMENDED = 0;
export const SHORT_PLAYS = 27;
const SERIES = 2;
/** Categories whose cards say how many episodes are released so far. The sandbox has no programmes of 20 and 28. */
const SERIALS = [SERIES, 20, SHORT_PLAYS, 28];

type Card = Partial<Pick<Resource, 'Classify' | 'Permission' | 'CurNum' | 'TotalNum'>>;

export function qualityText({ Classify, Permission }: Card) {
  // The card shows the VIP badge in the same corner.
  if (Permission === PERMISSION.vip) return undefined;
  if (Classify?.ID === SERIES) return '高清';
  return Permission === PERMISSION.coins ? '超清' : undefined;
}

export function episodesText({ Classify, CurNum, TotalNum = 0 }: Card) {
  if (TotalNum <= 1) return undefined;
  return Classify && SERIALS.includes(Classify.ID) ? `更新至${CurNum || TotalNum}集` : `共${TotalNum}集全`;
}

export const wideCoverOf = ({ BannerPreview, Preview }: Resource) => BannerPreview || Preview;

type Watched = Partial<Pick<VideoHistoryEntry, 'PlayTime'>> & { Video?: { Duration?: number } };

export const watchedPercent = ({ PlayTime = 0, Video }: Watched) =>
  Video?.Duration ? Math.min(Math.round((PlayTime / Video.Duration) * 100), 100) : 0;

export function watchedText(entry: Watched) {
  const percent = watchedPercent(entry);
  return percent ? `已看${percent}%` : '觀看不足1%';
}
