import { ScrollView, StyleSheet, Text } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Image, PageView, PressView, statusOf } from '#/components';
import { useRequest } from '#/loading';
import { useParams, useStackNavigation } from '#/navigation';
import type { SupportedBank } from '#/net/contract/orders';
import { getBanksList } from '#/net/endpoints/bankCards';
import { moderateScale, themeMap } from '#/theme';
import { bankLogos } from './bankLogos';

async function getBanks() {
  const banks = (await getBanksList()).filter(({ name }) => name);
  // Only without a value does the page show its empty state.
  return banks.length ? banks : undefined;
}

export default function BankCardSupportScreen() {
  const navigation = useStackNavigation();
  const { bottom } = useSafeAreaInsets();
  const { onChange } = useParams('bankCardSupport') ?? {};
  const banks = useRequest(getBanks);

  function choose(bank: SupportedBank) {
    onChange?.({ ...bank, icon: bankLogos[bank.code] });
    navigation.goBack();
  }

  return (
    <PageView reachesEdge isWhite statusObj={statusOf(banks)}>
      <ScrollView contentContainerStyle={{ paddingBottom: bottom }}>
        {banks.value?.map((bank) => (
          <PressView key={bank.code} bounce={false} style={styles.row} onPress={() => choose(bank)}>
            <Image src={bankLogos[bank.code]} resizeMode="contain" backgroundColor="transparent" style={styles.logo} />
            <Text style={styles.name}>{bank.name}</Text>
          </PressView>
        ))}
      </ScrollView>
    </PageView>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: moderateScale(12),
    marginHorizontal: moderateScale(15),
    paddingVertical: moderateScale(13),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: themeMap.$Divider,
  },
  logo: { width: moderateScale(28), height: moderateScale(28) },
  name: { flex: 1, fontSize: moderateScale(15), color: themeMap.$BlackS },
});
