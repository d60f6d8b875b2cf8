import { StyleSheet, View } from 'react-native';
import { scaleStyle } from '#/theme';
import { FlatList, type FlatListProps } from './FlatList';

/** The list of an account's transactions or other records, with a line between them. */
export const ListAccountDetail = <Item,>(props: FlatListProps<Item>) => (
  <FlatList ItemSeparatorComponent={Hairline} {...props} />
);

const Hairline = () => <View style={styles.line} />;

const styles = scaleStyle({
  line: { marginHorizontal: 28, borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: '$Divider' },
});
