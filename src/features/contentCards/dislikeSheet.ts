import { DislikeReasonSheet, Toast } from '#/components';
import { BHVStat } from '#/features/behaviour';
import type { ItemID } from '#/net/contract/items';
import { reportError } from '#/platform/reportError';

/** Reasons for disliking a micro headline; for other items the sheet has its own. */
const HEADLINE_REASONS = [
  { type: 'check_1', text: '低俗色情' },
  { type: 'check_2', text: '標題黨' },
  { type: 'check_3', text: '內容不實' },
  { type: 'check_4', text: '舊聞重復' },
];

export interface DislikedItem {
  ID: ItemID;
  itemType?: 'news' | 'video' | 'microNews';
}

export async function showDislikeSheet({ ID, itemType = 'news' }: DislikedItem) {
  const reasons = itemType === 'microNews' ? HEADLINE_REASONS : undefined;
  const types = reasons?.map(({ type }) => type);
  const reason = await DislikeReasonSheet.show(types, reasons).catch(reportError);
  // The user has cancelled. A reason is not sent either, as the report has no field for it.
  if (!reason) return;
  BHVStat(ID, 'unlike', itemType);
  Toast.showSuccess('已反饋');
}
