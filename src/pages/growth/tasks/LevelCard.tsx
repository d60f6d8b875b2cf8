import { Text, View } from 'react-native';
import { LinearGradientButton, LinearGradientItem } from '#/components';
import { useUserInfo } from '#/store/selectors';
import { useStackNavigation } from '#/navigation';
import { scaleStyle } from '#/theme';
import { HIGHEST_LEVEL, levelName } from '../levels/levelName';

export function LevelCard() {
  const navigation = useStackNavigation();
  const { BeeLevel, RecommendInviteCode } = useUserInfo();
  const isHighest = BeeLevel === HIGHEST_LEVEL;
  return (
    <LinearGradientItem isLinear={false} isBgWhite>
      <View style={styles.row}>
        <Text style={styles.text}>
          當前等級 {'=>'} <Text style={styles.level}>{levelName(BeeLevel)}</Text>
        </Text>
        {RecommendInviteCode ? (
          <LinearGradientButton
            text={isHighest ? '去查看' : '去升級'}
            onPress={() => navigation.navigate('userUpgrade')}
          />
        ) : (
          <LinearGradientButton text="綁定邀請碼" onPress={() => navigation.navigate('UserSetting')} />
        )}
      </View>
    </LinearGradientItem>
  );
}

const styles = scaleStyle({
  row: { minHeight: 112, flexDirection: 'row', alignItems: 'center', gap: 20, padding: 24 },
  text: { flex: 1, fontSize: 28, lineHeight: 40, color: '$BlackM' },
  level: { fontSize: 32, fontWeight: 'bold', color: '$BlackS' },
});
