import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '#/components';
import type { NewsCategory } from '#/net/contract/items';
import { moderateScale, themeMap } from '#/theme';

export const TILES_IN_ROW = 4;
const MARK = moderateScale(12);

export const isFixed = ({ AlwaysShow }: NewsCategory) => AlwaysShow === 1;

export const ChannelTile = ({ channel, isRemovable }: { channel: NewsCategory; isRemovable?: boolean }) => (
  <View style={[styles.tile, isFixed(channel) && styles.fixedTile]}>
    <Text numberOfLines={1} style={[styles.name, isFixed(channel) && styles.fixedName]}>
      {channel.Name}
    </Text>
    {isRemovable && (
      <View accessibilityLabel="移除" style={styles.mark}>
        <Icon name="close" size={MARK * 0.7} color={themeMap.$White} />
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  tile: {
    height: moderateScale(35),
    alignItems: 'center',
    justifyContent: 'center',
    marginHorizontal: 5,
    marginVertical: moderateScale(4.5),
    borderRadius: 4,
    backgroundColor: '#F4F5F6',
  },
  fixedTile: { borderRadius: 6 },
  name: { fontSize: moderateScale(13), color: '#222222' },
  fixedName: { color: themeMap.$BlackL },
  mark: {
    position: 'absolute',
    top: -MARK / 4,
    right: -MARK / 4,
    width: MARK,
    height: MARK,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: MARK / 2,
    backgroundColor: '#C4C6CA',
  },
});
