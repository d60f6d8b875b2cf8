import { Text, View } from 'react-native';
import { Image } from '#/components';
import { usePictureRatio } from '#/utils/hooks/usePictureRatio';
import { scaleStyle } from '#/theme';

/** The heading above a product's detail pictures. */
export const DetailTitle = () => (
  <View style={styles.row}>
    <View style={styles.line} />
    <View style={styles.tick} />
    <Text accessibilityRole="header" style={styles.title}>
      商品詳情
    </Text>
    <View style={styles.tick} />
    <View style={styles.line} />
  </View>
);

/** A detail picture in full width. */
export const DetailPicture = ({ address }: { address: string }) => (
  <Image src={address} style={{ width: '100%', aspectRatio: usePictureRatio(address) ?? 1 }} />
);

const styles = scaleStyle({
  row: {
    height: 84,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#fafafa',
  },
  line: { width: 108, height: 2, backgroundColor: '$BlackXL' },
  tick: { width: 2, height: 14, backgroundColor: '$BlackXL' },
  title: { marginHorizontal: 20, fontSize: 26, color: '$BlackM' },
});
