import { StyleSheet } from 'react-native';
import { moderateScale } from '#/theme';

export const listStyles = StyleSheet.create({
  /** Lets the empty view fill the list. */
  empty: { flexGrow: 1 },
  end: { paddingTop: moderateScale(10) },
});
