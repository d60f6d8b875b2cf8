import { useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { BillPanel, HeaderBarButton, RedPage, TabPager } from '#/components';
import { useParams } from '#/navigation';
import { useTreasure } from '#/store/selectors';
import { dialogColors, scalePx, scaleStyle } from '#/theme';
import { inDollars } from '../moneyText';
import { BillFlatList, type BillFlatListHandle } from './BillFlatList';

const Figure = ({ label, cents, isRed }: { label: string; cents: number | undefined; isRed?: boolean }) => (
  <>
    <Text style={styles.label}>{label}</Text>
    <Text style={[styles.figure, isRed && styles.red]}>{inDollars(cents)}</Text>
  </>
);

/** The transfers and earnings of the balance treasure, by day. */
export default function WalletBalanceDetailScreen() {
  // Web pages pass `scrollIndex` as a string.
  const firstTab = Number(useParams('WalletBalanceDetail')?.scrollIndex) === 1 ? 1 : 0;
  const [tab, setTab] = useState(firstTab);
  const funds = useRef<BillFlatListHandle>(null);
  const income = useRef<BillFlatListHandle>(null);
  const totals = useTreasure();

  return (
    <RedPage
      rightComponent={
        <HeaderBarButton
          text="刷新"
          style={styles.refresh}
          textStyle={styles.white}
          onPress={() => (tab === 0 ? funds : income).current?.onRefresh()}
        />
      }
    >
      <BillPanel>
        <TabPager
          initialTab={firstTab}
          onTabChange={setTab}
          bar={{ activeColor: dialogColors.themeBlueColor, lineWidth: scalePx(120), tabBarHeight: scalePx(96) }}
          tabs={[
            {
              title: '資金明細',
              page: (
                <>
                  <View style={styles.total}>
                    <Figure isRed label="總金額(HK$)" cents={totals.YuebaoTotal} />
                  </View>
                  <BillFlatList ref={funds} index={0} />
                </>
              ),
            },
            {
              title: '收益明細',
              page: (
                <>
                  <View style={styles.cells}>
                    <View style={styles.cell}>
                      <Figure isRed label="昨日收益(HK$)" cents={totals.YuebaoYesterdayIncome} />
                    </View>
                    <View style={styles.cell}>
                      <Figure label="累計收益(HK$)" cents={totals.YuebaoTotalIncome} />
                    </View>
                  </View>
                  <BillFlatList ref={income} index={1} />
                </>
              ),
            },
          ]}
        />
      </BillPanel>
    </RedPage>
  );
}

const styles = scaleStyle({
  refresh: { borderColor: '$White' },
  white: { color: '$White' },
  total: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', padding: 28 },
  cells: { flexDirection: 'row', paddingVertical: 24 },
  cell: { flex: 1, alignItems: 'center', gap: 10 },
  label: { fontSize: 26, color: '$BlackL' },
  figure: { fontSize: 36, fontWeight: '600', color: '$BlackS' },
  red: { color: '$Primary' },
});
