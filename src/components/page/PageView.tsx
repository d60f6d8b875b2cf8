import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { themeMap } from '#/utils/theme';
import { Header, type HeaderProps } from './Header';
import { StatusView, type StatusViewProps } from './StatusView';

export interface PageViewProps extends HeaderProps {
  /** Takes the place of the content while the screen has none. */
  statusObj?: Omit<StatusViewProps, 'children'> | false;
  isWhite?: boolean;
  isBlack?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The frame of a screen: the header bar and the content below it. */
export function PageView({ statusObj, isWhite, isBlack, style, children, isBack = true, ...header }: PageViewProps) {
  return (
    <View style={[styles.page, isWhite && styles.white, isBlack && styles.black, style]}>
      <Header isBack={isBack} {...header} />
      {statusObj ? <StatusView {...statusObj} /> : children}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeMap.$PageBg },
  white: { backgroundColor: '#ffffff' },
  black: { backgroundColor: '#000000' },
});
