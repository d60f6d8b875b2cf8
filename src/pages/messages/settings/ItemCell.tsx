import { StyleSheet, Text } from 'react-native';
import { Icon, PressView } from '#/components';
import { moderateScale, verticalScale } from '#/theme';

interface ItemCellProps {
  title: string;
  subTitle?: string;
  isBottomBorder?: boolean;
  onPress: () => void;
}

export const ItemCell = ({ title, subTitle = '', isBottomBorder = true, onPress }: ItemCellProps) => (
  <PressView bounce={false} style={[styles.row, isBottomBorder && styles.border]} onPress={onPress}>
    <Text style={styles.title}>{title}</Text>
    <Text numberOfLines={1} style={styles.value}>
      {subTitle}
    </Text>
    <Icon name="right" size={moderateScale(14)} color="#bbb" />
  </PressView>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: verticalScale(40), marginHorizontal: moderateScale(15) },
  border: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: '#e8e8e8' },
  title: { fontSize: moderateScale(15), color: '#222' },
  value: {
    flex: 1,
    marginLeft: moderateScale(20),
    marginRight: moderateScale(4),
    fontSize: moderateScale(14),
    textAlign: 'right',
    color: '#999',
  },
});
