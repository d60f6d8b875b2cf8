import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { LinearGradient, PageView, type PageViewProps } from '#/components';
import { scaleStyle, themeMap } from '#/utils/theme';

interface TreasureFrameProps extends Pick<PageViewProps, 'reachesEdge'> {
  title: string;
  rightComponent?: ReactElement;
  children: ReactNode;
}

/** A page whose red header fades into the grey below it. */
export const TreasureFrame = ({ title, rightComponent, reachesEdge, children }: TreasureFrameProps) => (
  <PageView
    reachesEdge={reachesEdge}
    tintColor={themeMap.$White}
    headerObj={{
      centerComponent: { text: title, style: { color: themeMap.$White } },
      rightComponent,
      backgroundColor: themeMap.$Primary,
      barStyle: 'light-content',
      containerStyle: styles.bar,
    }}
  >
    <View style={styles.body}>
      <LinearGradient colors={[themeMap.$Primary, '#f5f5f5']} end={{ x: 0, y: 1 }} style={styles.band} />
      {children}
    </View>
  </PageView>
);

const styles = {
  ...scaleStyle({
    // Laps over the header's edge, which may lie between two pixels.
    band: { position: 'absolute', top: -2, width: 750, height: 520 },
  }),
  ...StyleSheet.create({ bar: { borderBottomWidth: 0 }, body: { flex: 1 } }),
};
