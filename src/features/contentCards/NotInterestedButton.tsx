import { Icon, PressView } from '#/components';
import { reportError } from '#/platform/reportError';
import { scalePx, scaleStyle } from '#/theme';
import type { DislikedItem } from './dislikeSheet';

// Loaded at the first press, since the first tab needs neither the sheet nor the encryption of the report.
export const askWhyDisliked = (item: DislikedItem) =>
  import('./dislikeSheet').then(({ showDislikeSheet }) => showDislikeSheet(item), reportError);

/** A button to report that an item is not interesting. */
export const NotInterestedButton = (item: DislikedItem) => (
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
