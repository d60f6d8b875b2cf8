import { StyleSheet, View } from 'react-native';
import { Icon } from '#/components';
import { moderateScale } from '#/theme';
import type { Category } from '../center/categories';

export function CategoryIcon({ category: { icon, color }, size = 45 }: { category: Category; size?: number }) {
  const edge = moderateScale(size);
  return (
    <View style={[styles.disc, { width: edge, height: edge, borderRadius: edge / 2, backgroundColor: color }]}>
      <Icon name={icon} size={edge * 0.55} color="#fff" />
    </View>
  );
}

const styles = StyleSheet.create({ disc: { alignItems: 'center', justifyContent: 'center' } });
