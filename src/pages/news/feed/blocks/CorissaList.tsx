import { StyleSheet, Text, View } from 'react-native';
import { buildConfig } from '#/config/buildConfig';
import type { CorissaEntry } from '#/net/contract/items';
import { useStackNavigation } from '#/navigation';
import { moderateScale, themeMap } from '#/theme';
import { Image, PressView } from '#/components';
import { Strip } from './Strip';

/** A row of the beauty pageant's contestants. */
export function CorissaList({ source }: { source: CorissaEntry[] }) {
  const navigation = useStackNavigation();
  const open = (ID: number) => navigation.push('webviewXM', { source: { uri: `${buildConfig.XM_PREFIX}?id=${ID}` } });
  return (
    <Strip title="Corissa" contentContainerStyle={styles.entries}>
      {source.map(({ ID, Name, AreaPlayerImage, Rule }, at) => (
        <PressView key={ID || `at-${at}`} style={styles.entry} onPress={() => open(ID)}>
          <View style={styles.ring}>
            <Image src={AreaPlayerImage || Rule} style={styles.portrait} />
          </View>
          <Text numberOfLines={1} style={styles.name}>
            {Name}
          </Text>
        </PressView>
      ))}
    </Strip>
  );
}

const RING = moderateScale(55);
const PORTRAIT = moderateScale(50);

const styles = StyleSheet.create({
  entries: { paddingHorizontal: 2 },
  entry: { width: moderateScale(80), alignItems: 'center', gap: 5 },
  ring: {
    width: RING,
    height: RING,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: themeMap.$Primary,
    borderRadius: RING / 2,
  },
  portrait: { width: PORTRAIT, height: PORTRAIT, borderRadius: PORTRAIT / 2 },
  name: { fontSize: moderateScale(12), color: '#222222' },
});
