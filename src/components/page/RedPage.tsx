import { StyleSheet, View } from 'react-native';
import { scaleStyle, themeMap } from '#/theme';
import { LinearGradient } from '../pressables/LinearGradient';
import type { HeaderSettings } from './Header';
import { PageView, type PageViewProps } from './PageView';

type RedPageProps = Pick<PageViewProps, 'reachesEdge' | 'statusObj' | 'children'> &
  Pick<HeaderSettings, 'rightComponent'>;

/** A page whose red header fades into the grey below it. */
export const RedPage = ({ rightComponent, children, ...rest }: RedPageProps) => (
  <PageView
    tintColor={themeMap.$White}
    headerObj={{
      centerComponent: { style: { color: themeMap.$White } },
      rightComponent,
      backgroundColor: themeMap.$Primary,
      barStyle: 'light-content',
      containerStyle: styles.bar,
    }}
    {...rest}
  >
    <View style={styles.body}>
      <LinearGradient colors={[themeMap.$Primary, '#f5f5f5']} end={{ x: 0, y: 1 }} style={styles.band} />
      {children}
    </View>
  </PageView>
);

const styles = {
  ...scaleStyle({
    // The red background overlaps the header by two pixels, or rounding could leave a gap between them.
    band: { position: 'absolute', top: -2, width: 750, height: 520 },
  }),
  ...StyleSheet.create({ bar: { borderBottomWidth: 0 }, body: { flex: 1 } }),
};
