import { Dimensions, type ImageStyle, Platform, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { buildConfig } from '#/config/buildConfig';

const { width, height } = Dimensions.get('window');
const startsSideways = Platform.OS !== 'web' && width > height;

/** The app fills the screen in portrait, so one size holds for the whole run; a restart may find a film turned sideways. */
export const [windowWidth, windowHeight] = startsSideways ? [height, width] : [width, height];

export const themeMap = {
  $Brand: '#52a8ff',
  $Error: '#ff5536',
  $Black: '#3f4b59',
  $FontSize: 20,
  $FontSizeS: 24,
  $FontSizeM: 26,
  $FontSizeL: 28,
  $FontSizeXL: 32,
  $FontSizeXXL: 36,
  $Primary: '#F85959',
  $Secondary: '#F85959',
  $Red: '#FE0032',
  $Green: '#5FB36E',
  $Orange: '#FE4400',
  $Yellow: '#FFC65D',
  $BlackS: '#141115',
  $BlackM: '#666666',
  $BlackL: '#999999',
  $BlackXL: '#D6D6D6',
  $PageBg: '#f2f6f7',
  $Divider: '#eeeeee',
  $White: '#ffffff',
  $LiveLiving: '#f73f09',
  $LiveNotice: '#60b955',
  $LiveRecord: '#515252',
  $Medium: '500',
  $Heavy: '800',
} as const;

export const dialogColors = {
  themeColor: themeMap.$Primary,
  themeBlueColor: '#2A90D7',
  themeOrangeColor: '#FF742F',
  blockColor3: '#333333',
  blockColor6: '#666666',
  blockColor9: '#999999',
  gray1: '#CACACA',
  backgroundColor: '#F2F6F7',
  lineColor: '#EAEAEA',
} as const;

export const primaryColor = themeMap.$Primary;

/** Design px to points; hairlines, fractions and negative sizes stay as they are. */
export const scalePx = (px: number) => (px > 1 ? (px * windowWidth) / buildConfig.designWidth : px);

/** Grows with the screen more slowly than design px; factor 1 follows the width fully. */
export const moderateScale = (size: number, factor = 0.5) => size + ((size * windowWidth) / 350 - size) * factor;

/** Follows the height of the screen. */
export const verticalScale = (size: number) => (size * windowHeight) / 680;

type Token = keyof typeof themeMap;
/** Fits views, texts and pictures alike. */
type AnyStyle = ViewStyle & TextStyle & ImageStyle;
type DesignStyle = { [Key in keyof AnyStyle]: AnyStyle[Key] | Token };

const isToken = (value: unknown): value is Token => typeof value === 'string' && Object.hasOwn(themeMap, value);

function scaleValue(value: unknown): unknown {
  const plain = isToken(value) ? themeMap[value] : value;
  if (typeof plain === 'number') return scalePx(plain);
  return plain && typeof plain === 'object' && !Array.isArray(plain) ? scaleObject(plain) : plain;
}

const scaleObject = (style: object) =>
  Object.fromEntries(
    Object.entries(style).map(([key, value]) => [key, key === 'flex' || key === 'opacity' ? value : scaleValue(value)]),
  );

/** A style sheet written in design px and theme tokens. Every number above 1 is scaled, whatever its key. */
export const scaleStyle = <Name extends string>(sheet: Record<Name, DesignStyle>) =>
  StyleSheet.create(scaleObject(sheet) as Record<Name, AnyStyle>);

const shadowColor = (opacity: number) => `rgba(0, 0, 0, ${opacity})`;

export const setShadow = ({ opacity } = { opacity: 0.3 }) => ({
  elevation: 2,
  shadowColor: shadowColor(opacity),
  shadowOffset: { width: 1, height: 2 },
  shadowOpacity: 0.5,
  shadowRadius: 3,
});

export const shadow = (
  { opacity, ...rest } = {
    opacity: 0.1,
    elevation: 2,
    shadowRadius: 3,
    shadowOpacity: 0.35,
    shadowOffset: { width: 1, height: 2 },
  },
) => ({ ...rest, shadowColor: shadowColor(opacity) });
