// A browser goes over all that the page holds whenever a row comes to a list, unless it is told what nobody sees.
import type { ViewStyle } from 'react-native';

export const covered = { contentVisibility: 'hidden' } as ViewStyle;

export const restsOutOfSight = { contentVisibility: 'auto', containIntrinsicHeight: 'auto 0px' } as ViewStyle;
