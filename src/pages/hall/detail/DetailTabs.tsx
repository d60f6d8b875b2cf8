import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import { TabView } from 'react-native-tab-view';
import { TabBarSpace } from '#/components';
import { Comment, episodeTarget } from '#/features/comments';
import type { Resource } from '#/net/contract/hall';
import { moderateScale, themeMap, windowWidth } from '#/utils/theme';
import { onLoginAlert } from './prompts';
import { reportBehaviour } from './reportBehaviour';

const TITLES = ['視頻', '討論'];
const ROUTES = TITLES.map((key) => ({ key }));
const DISCUSSION = 1;

interface DetailTabsProps {
  resource: Resource;
  /** Draws the first page. */
  children: (showDiscussion: () => void) => ReactNode;
}

export function DetailTabs({ resource: { ID, UserID }, children }: DetailTabsProps) {
  const [index, setIndex] = useState(0);
  const discussion = (
    <Comment
      target={episodeTarget(ID, undefined)}
      authorId={UserID}
      visible={index === DISCUSSION}
      showPanel={false}
      showTotal={false}
      onPublishComment={() => onLoginAlert('請登錄後再來發布評論吧', () => reportBehaviour(ID, 'comment'))}
    />
  );
  return (
    <TabView
      lazy
      initialLayout={{ width: windowWidth }}
      navigationState={{ index, routes: ROUTES }}
      onIndexChange={setIndex}
      renderScene={({ route }) => (route === ROUTES[DISCUSSION] ? discussion : children(() => setIndex(DISCUSSION)))}
      renderTabBar={({ position }) => (
        <TabBarSpace
          tabs={TITLES}
          activeTab={index}
          goToPage={setIndex}
          scrollValue={position}
          inactiveColor={themeMap.$BlackL}
          lineWidth={moderateScale(32)}
          lineHeight={moderateScale(3)}
          contentContainerStyle={styles.tabs}
          textActiveStyle={styles.active}
        />
      )}
    />
  );
}

const styles = StyleSheet.create({ tabs: { justifyContent: 'flex-start' }, active: { fontWeight: '500' } });
