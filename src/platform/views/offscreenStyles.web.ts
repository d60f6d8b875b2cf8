// Adding a row to a list makes the browser lay out the whole page, except for parts that are marked as out of sight.
import type { ViewStyle } from 'react-native';

export const coveredScreen = { contentVisibility: 'hidden' } as ViewStyle;

export const skippedOffscreen = { contentVisibility: 'auto', containIntrinsicHeight: 'auto 0px' } as ViewStyle;
