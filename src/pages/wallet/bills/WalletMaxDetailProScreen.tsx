import { useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { PageView, PressView, TabPager, type TabPagerHandle } from '#/components';
import { scaleStyle } from '#/utils/theme';
import { AssetBills } from './AssetBills';
import { HASH_RATE, POINTS } from './assets';

const tabs = [
  { title: '我的積分', page: <AssetBills type={POINTS} /> },
  { title: '我的算力', page: <AssetBills type={HASH_RATE} /> },
];

/** Points and computing power, side by side. */
export default function WalletMaxDetailProScreen() {
  const pager = useRef<TabPagerHandle>(null);
  const [shown, setShown] = useState(0);
  return (
    <PageView
      headerObj={{
        centerComponent: () => (
          <View role="tablist" style={styles.titles}>
            {tabs.map(({ title }, index) => (
              <PressView
                key={title}
                accessibilityRole="tab"
                aria-selected={index === shown}
                hitSlop={10}
                onPress={() => pager.current?.goToPage(index)}
              >
                <Text style={[styles.title, index === shown && styles.shown]}>{title}</Text>
              </PressView>
            ))}
          </View>
        ),
      }}
    >
      <TabPager loadsAll ref={pager} tabs={tabs} renderBar={() => null} onTabChange={setShown} />
    </PageView>
  );
}

const styles = scaleStyle({
  titles: { flexDirection: 'row', gap: 36 },
  title: { fontSize: 32, color: '$BlackL' },
  shown: { fontWeight: '500', color: '$Primary' },
});
