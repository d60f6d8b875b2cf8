import { StyleSheet } from 'react-native';
import { moderateScale, themeMap } from '#/theme';

/** Styles for text and buttons over a video, readable on any colours. */
export const overVideo = StyleSheet.create({
  text: {
    fontSize: moderateScale(14),
    lineHeight: moderateScale(18),
    color: '#fff',
    textShadowColor: 'rgba(0, 0, 0, 0.85)',
    textShadowOffset: { width: 0, height: 0 },
    textShadowRadius: 4,
  },
  pill: {
    height: moderateScale(35),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: moderateScale(18),
    backgroundColor: themeMap.$Primary,
  },
  pillText: { fontSize: moderateScale(14), color: '#fff' },
  centred: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
