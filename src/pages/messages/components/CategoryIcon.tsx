import { StyleSheet, View } from 'react-native';
import { Icon } from '#/components';
import { moderateScale } from '#/theme';
import { type Category, categoryOf } from '../center/categories';

export function CategoryIcon({ category, size = 45 }: { category: Category['key']; size?: number }) {
  const { icon, color } = categoryOf(category);
  const edge = moderateScale(size);
  return (
    <View style={[styles.disc, { width: edge, height: edge, borderRadius: edge / 2, backgroundColor: color }]}>
      <Icon name={icon} size={edge * 0.55} color="#fff" />
    </View>
  );
}

const styles = StyleSheet.create({ disc: { alignItems: 'center', justifyContent: 'center' } });
