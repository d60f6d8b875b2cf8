import type { ReactNode } from 'react';
import { View } from 'react-native';
import { scaleStyle } from '#/theme';

/** The white panel that holds a page's transactions and fills the rest of the screen. */
export const BillPanel = ({ children }: { children: ReactNode }) => <View style={styles.panel}>{children}</View>;

const styles = scaleStyle({
  panel: {
    flex: 1,
    margin: 24,
    marginBottom: 0,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: '$White',
    overflow: 'hidden',
  },
});
