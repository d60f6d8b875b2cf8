import { BHVStat } from '#/features/behaviour';
import type { ItemID } from '#/net/contract/items';
import { ignoreError } from '#/utils/ignoreError';
import { scalePx, scaleStyle } from '#/utils/theme';
import { DislikeReasonSheet, Icon, PressView, Toast } from '#/components';

/** News have the sheet's own reasons. */
const HEADLINE_REASONS = [
  { type: 'check_1', text: '低俗色情' },
  { type: 'check_2', text: '標題黨' },
  { type: 'check_3', text: '內容不實' },
  { type: 'check_4', text: '舊聞重復' },
];

interface NotInterestedButtonProps {
  ID: ItemID;
  itemType?: 'news' | 'video' | 'microNews';
}

export async function askWhyDisliked({ ID, itemType = 'news' }: NotInterestedButtonProps) {
  const reasons = itemType === 'microNews' ? HEADLINE_REASONS : undefined;
  const types = reasons?.map(({ type }) => type);
  try {
    await DislikeReasonSheet.show(types, reasons);
  } catch (error) {
    return ignoreError(error);
  }
  BHVStat(ID, 'unlike', itemType);
  Toast.showSuccess('已反饋');
}

/** Lets the user say that an item does not interest them. */
export const NotInterestedButton = (item: NotInterestedButtonProps) => (
  <PressView accessibilityLabel="不感興趣" hitSlop={10} style={styles.button} onPress={() => askWhyDisliked(item)}>
    <Icon name="close" size={scalePx(20)} color="#999999" />
  </PressView>
);

const styles = scaleStyle({
  button: {
    width: 34,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 0.5,
    borderColor: '#ECECEC',
    borderRadius: 4,
  },
});
