import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { DotIndicator, Empty, LOAD_FAILED, PageView, StatusView, TabPager, type TabPagerHandle } from '#/components';
import { getUserWalletBalance } from '#/features/payment';
import { useRequest } from '#/loading';
import { useUserInfo } from '#/store/selectors';
import { getBeeLevelConfig } from '#/store/slices/omuReducer';
import { useAppDispatch, useAppSelector } from '#/store/store';
import { themeMap } from '#/theme';
import { quietly } from '#/utils/notices';
import { LevelBand } from './LevelBand';
import { levelName } from './levelName';
import { LevelPage } from './LevelPage';
import { LevelStrip } from './LevelStrip';
import { useUpgrade } from './useUpgrade';

/** The price and benefits of each partner level, with a button to buy the next one. */
export default function UserUpgradeScreen() {
  const dispatch = useAppDispatch();
  const { BeeLevel: userLevel = 0 } = useUserInfo();
  const levels = useAppSelector(({ omuReducer }) => omuReducer.beeLevelConfig);
  const load = () => getBeeLevelConfig(dispatch);
  // An upgrade loads the levels again. An error would then cover its success message.
  const { isLoading, hasFailed, reload } = useRequest(() => (levels.length ? quietly(load) : load()), {
    key: userLevel,
  });
  // Goes to the store, where an upgrade finds the balance.
  useRequest(() => getUserWalletBalance({ isAction: true, dispatch, showError: false }), { key: userLevel });

  const pager = useRef<TabPagerHandle>(null);
  const handleUpgradeLevel = useUpgrade((level) => pager.current?.goToPage(level + 1));

  const header = {
    centerComponent: { text: levelName(userLevel), style: styles.title },
    backgroundColor: themeMap.$Primary,
    containerStyle: styles.header,
    barStyle: 'light-content',
  } as const;
  return (
    <PageView isWhite headerObj={header} tintColor={themeMap.$White}>
      <LevelBand />
      <View style={styles.levels}>
        {levels.length > 0 ? (
          <TabPager
            ref={pager}
            canSwipe={false}
            // Begins with the level that can be bought next.
            initialTab={userLevel + 1}
            tabs={levels.map((entry, level) => ({
              title: levelName(level),
              page: (
                <LevelPage
                  level={level}
                  entry={entry}
                  userLevel={userLevel}
                  onUpgrade={() => handleUpgradeLevel(level, entry.UpgradeFee)}
                />
              ),
            }))}
            renderBar={(state) => <LevelStrip {...state} userLevel={userLevel} />}
          />
        ) : hasFailed ? (
          <StatusView {...LOAD_FAILED} style={styles.status} onPress={reload} />
        ) : (
          !isLoading && <Empty />
        )}
        {isLoading && (
          <View style={styles.loading}>
            <DotIndicator />
          </View>
        )}
      </View>
    </PageView>
  );
}

const styles = StyleSheet.create({
  title: { color: themeMap.$White },
  header: { borderBottomWidth: 0 },
  levels: { flex: 1 },
  status: { minHeight: 0 },
  loading: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.6)',
  },
});
