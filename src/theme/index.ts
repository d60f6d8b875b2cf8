export { dialogColors, primaryColor, themeMap } from './colors';
export { moderateScale, scalePx, verticalScale, windowHeight, windowWidth } from './sizes';
export { scaleStyle, setShadow, shadow } from './styles';
