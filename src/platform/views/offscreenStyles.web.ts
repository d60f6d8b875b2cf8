// Adding a row to a list makes browsers lay out the whole page, except for parts marked with `content-visibility`.
import type { ViewStyle } from 'react-native';

export const coveredScreen = { contentVisibility: 'hidden' } as ViewStyle;

export const skippedOffscreen = { contentVisibility: 'auto', containIntrinsicHeight: 'auto 0px' } as ViewStyle;

export const clipped = { overflow: 'clip' } as unknown as ViewStyle;
