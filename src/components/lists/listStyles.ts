import { StyleSheet, type ViewStyle } from 'react-native';
import { moderateScale } from '#/utils/theme';

export const listStyles = StyleSheet.create({
  /** Lets the empty view fill the list. */
  empty: { flexGrow: 1 },
  /** A header with sticky parts is always in sight; a browser would keep it in its place, and not the rows. */
  aboveRows: { zIndex: 1, overflowAnchor: 'none' } as ViewStyle,
  end: { paddingTop: moderateScale(10) },
});
