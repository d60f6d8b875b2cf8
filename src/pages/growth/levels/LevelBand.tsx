import { Text, View } from 'react-native';
import { Avatar } from '#/components';
import { useUserInfo, useWalletBalance } from '#/store/selectors';
import { scalePx, scaleStyle } from '#/theme';
import { amountText } from '#/utils/figures/money';

/** The user's name and portrait with their gold coin balance. */
export function LevelBand() {
  const { Portrait, NickName } = useUserInfo();
  const gold = useWalletBalance().TotalGold;
  return (
    <View style={styles.band}>
      <Avatar src={Portrait} size={scalePx(108)} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {NickName}
        </Text>
        <Text style={styles.gold}>剩余金幣 {amountText(gold)}</Text>
      </View>
    </View>
  );
}

const styles = scaleStyle({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 24,
    paddingHorizontal: 32,
    // Overlaps the header by 2 px, which hides a gap that rounding can leave between them.
    marginTop: -2,
    paddingTop: 18,
    paddingBottom: 36,
    backgroundColor: '$Primary',
  },
  texts: { flex: 1, gap: 12 },
  name: { fontSize: 34, fontWeight: 'bold', color: '$White' },
  gold: { fontSize: 28, color: '$White' },
});
