import { useState } from 'react';
import { Text, View } from 'react-native';
import { Button, Modal, PageView, TabPager } from '#/components';
import { useUserInfo } from '#/store/selectors';
import { scaleStyle } from '#/theme';
import { plainDecimal } from '#/utils/figures/money';
import { IncomeCard } from './IncomeCard';
import { OrlvaneIncomeList, PointsIncomeList } from './IncomeList';
import { inOrlvane } from './orlvane';

const EXPLANATION = [
  '1.積分每晚會自動兌換成Orlvane，匯率受每日廣告收益影響，會有浮動。',
  '2.若積分沒有及時到賬，別擔心，可能會有延遲。',
].join('\n\n');

/** Explains how points are converted into coins. */
const IncomeExplainModal = ({ isVisible, onClose }: { isVisible: boolean; onClose: () => void }) => (
  <Modal isVisible={isVisible} accessibilityLabel="收益說明" onClose={onClose}>
    <View style={styles.box}>
      <Text style={styles.title}>收益說明</Text>
      <Text style={styles.text}>{EXPLANATION}</Text>
      <Button title="我知道了" style={styles.button} onPress={onClose} />
    </View>
  </Modal>
);

/** The user's income in points and in Orlvane, the coin that points are converted into. */
export default function WalletIncomeScreen() {
  const { Integral, Orlvane } = useUserInfo();
  const [isOrlvane, setIsOrlvane] = useState(false);
  const [todayPoints, setTodayPoints] = useState<number>();
  const [todayOrlvane, setTodayOrlvane] = useState<number>();
  const [isExplaining, setIsExplaining] = useState(false);
  const today = isOrlvane ? todayOrlvane : todayPoints;

  return (
    <PageView isWhite>
      <IncomeCard
        label={isOrlvane ? 'Orlvane收益' : '積分收益'}
        total={isOrlvane ? inOrlvane(Orlvane) : plainDecimal(Integral)}
        // The service sends today's Orlvane in coins, unlike the total.
        today={today === undefined ? '--' : plainDecimal(today)}
        onExplain={() => setIsExplaining(true)}
      />
      <TabPager
        loadsAll
        onTabChange={(index) => setIsOrlvane(index === 1)}
        bar={{ activeColor: '#EE4A43', inactiveColor: '#767676' }}
        tabs={[
          { title: '積分收益', page: <PointsIncomeList incomeCallback={setTodayPoints} /> },
          { title: 'Orlvane收益', page: <OrlvaneIncomeList incomeCallback={setTodayOrlvane} /> },
        ]}
      />
      <IncomeExplainModal isVisible={isExplaining} onClose={() => setIsExplaining(false)} />
    </PageView>
  );
}

const styles = scaleStyle({
  box: { width: 600, alignSelf: 'center', padding: 40, borderRadius: 20, backgroundColor: '$White' },
  title: { fontSize: 32, fontWeight: 'bold', textAlign: 'center', color: '$BlackS' },
  text: { marginVertical: 32, fontSize: 28, lineHeight: 42, color: '$BlackM' },
  button: { height: 80, borderRadius: 40 },
});
