import type { ReactNode } from 'react';
import { View } from 'react-native';
import { scaleStyle } from '#/theme';

/** The white ground of a page's bills, from what stands above them down to the lower end. */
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
