import { StyleSheet } from 'react-native';
import { moderateScale } from '#/theme';

export const listStyles = StyleSheet.create({
  /** Lets a list's empty view fill the list. */
  empty: { flexGrow: 1 },
  end: { paddingTop: moderateScale(10) },
});
