import { type ReactNode, type Ref, useState } from 'react';
import { StyleSheet } from 'react-native';
import { TabPager, type TabPagerHandle } from '#/components';
import { Comment, episodeTarget } from '#/features/comments';
import type { Resource } from '#/net/contract/hall';
import { moderateScale, themeMap } from '#/theme';
import { onLoginAlert } from './prompts';
import { reportBehaviour } from './reportBehaviour';

export const DISCUSSION_TAB = 1;

interface DetailTabsProps {
  resource: Resource;
  children: ReactNode;
  ref: Ref<TabPagerHandle>;
}

export function DetailTabs({ resource: { ID, UserID }, children, ref }: DetailTabsProps) {
  const [shown, setShown] = useState(0);
  const discussion = (
    <Comment
      target={episodeTarget(ID, undefined)}
      authorId={UserID}
      visible={shown === DISCUSSION_TAB}
      showPanel={false}
      showTotal={false}
      // Without their panel, the comments do not ask guests to sign in.
      onPublishComment={() => onLoginAlert('請登錄後再來發布評論吧', () => reportBehaviour(ID, 'comment'))}
    />
  );
  return (
    <TabPager
      ref={ref}
      tabs={[
        { title: '視頻', page: children },
        { title: '討論', page: discussion },
      ]}
      bar={{
        inactiveColor: themeMap.$BlackL,
        lineWidth: moderateScale(32),
        lineHeight: moderateScale(3),
        contentContainerStyle: styles.tabs,
        textActiveStyle: styles.active,
      }}
      onTabChange={setShown}
    />
  );
}

const styles = StyleSheet.create({ tabs: { flexGrow: 0 }, active: { fontWeight: '500' } });
