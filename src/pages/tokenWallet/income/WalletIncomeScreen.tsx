import { useRef, useState } from 'react';
import { PageView, TabPager } from '#/components';
import { useUserInfo } from '#/store/selectors';
import { plainDecimal } from '#/utils/figures/money';
import { IncomeCard } from './IncomeCard';
import { IncomeExplainModal, type IncomeExplainModalHandle } from './IncomeExplainModal';
import { OrlvaneIncomeList, PointsIncomeList } from './IncomeList';
import { inOrlvane } from './orlvane';

/** The user's income in points and in Orlvane, the coin that points are converted into. */
export default function WalletIncomeScreen() {
  const explanation = useRef<IncomeExplainModalHandle>(null);
  const { Integral, Orlvane } = useUserInfo();
  const [isOrlvane, setIsOrlvane] = useState(false);
  const [todayPoints, setTodayPoints] = useState<number>();
  const [todayOrlvane, setTodayOrlvane] = useState<number>();
  const today = isOrlvane ? todayOrlvane : todayPoints;

  return (
    <PageView isWhite>
      <IncomeCard
        label={isOrlvane ? 'Orlvane收益' : '積分收益'}
        total={isOrlvane ? inOrlvane(Orlvane) : plainDecimal(Integral)}
        // Today's income needs no conversion, unlike the totals: the service sends it in whole coins.
        today={today === undefined ? '--' : plainDecimal(today)}
        onExplain={() => explanation.current?.handleVisible(true)}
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
      <IncomeExplainModal ref={explanation} />
    </PageView>
  );
}
