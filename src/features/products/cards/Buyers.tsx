import { View } from 'react-native';
import { Avatar, Icon } from '#/components';
import { useShopLevel } from '#/features/account';
import type { Sitem } from '#/net/contract/mall';
import { FittingText } from '#/platform/views/FittingText';
import { isLianSuoShopOwner, isShopOwner } from '#/utils/figures/shopLevel';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { EarningsTag } from '../EarningsTag';

const FACE = scalePx(44);

/** Avatars of recent buyers. Shop owners see fewer of them, to make room for their earnings. */
export function Buyers({ avatars = [], award }: Pick<Sitem, 'avatars' | 'award'>) {
  const level = useShopLevel();
  const count = isLianSuoShopOwner(level) ? 2 : isShopOwner(level) ? 4 : 5;
  const following = { marginLeft: isShopOwner(level) ? -scalePx(15) : scalePx(2) };
  return (
    <View style={styles.row}>
      {avatars.slice(0, count).map(({ avatarUrl }, at) => (
        <Avatar key={at} src={avatarUrl} size={FACE} accessibilityLabel="買家" style={at > 0 && following} />
      ))}
      <View style={[styles.more, following]}>
        <Icon name="more" size={scalePx(30)} color={themeMap.$White} />
      </View>
      <FittingText style={styles.text}>Ta們購買了此商品</FittingText>
      <EarningsTag award={award} style={styles.earnings} />
    </View>
  );
}

const styles = scaleStyle({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: 14,
    paddingTop: 20,
    borderTopWidth: 1,
    borderTopColor: '$Divider',
  },
  more: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: '$BlackXL',
  },
  text: { flex: 1, marginHorizontal: 8, fontSize: 21, color: '$BlackL' },
  earnings: { flexShrink: 0 },
});
