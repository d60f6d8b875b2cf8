import { BHVStat } from '#/features/behaviour';
import { scalePx, scaleStyle } from '#/utils/theme';
import { DislikeReasonSheet, Icon, PressView, Toast } from '#/components';

async function tellWhy(ID: number) {
  try {
    await DislikeReasonSheet.show();
  } catch {
    return;
  }
  BHVStat(ID, 'unlike', 'news');
  Toast.showSuccess('已反饋');
}

/** Lets the user say that an item does not interest them. */
export const NotInterestedButton = ({ ID }: { ID: number }) => (
  <PressView accessibilityLabel="不感興趣" hitSlop={10} style={styles.button} onPress={() => tellWhy(ID)}>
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
