export { dialogColors, primaryColor, themeMap } from './colors';
export { cellWidth, moderateScale, scalePx, verticalScale, windowHeight, windowWidth } from './sizes';
export { scaleStyle, setShadow, shadow } from './styles';
