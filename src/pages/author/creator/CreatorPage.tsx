import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Empty, FlatList, type ListHandle, PageView, TabBarSpace } from '#/components';
import { toRestorePublishStatus } from '#/store/slices/publisherReducer';
import { useAppDispatch, useAppSelector } from '#/store/store';
import { moderateScale, windowHeight } from '#/theme';
import type { CreatorAccount } from '../getAccount';
import { CreatorBar } from './CreatorBar';
import { CreatorProfile } from './CreatorProfile';
import { BAR_HEIGHT, PROFILE_HEIGHT } from './sizes';
import type { CreatorTab } from './tabs';
import { useWorks } from './useWorks';
import { keyOfRow, rowsOf, WorkRow } from './WorkRow';

/** Calls `onPublished` when the user returns to the screen after publishing something. */
function useAfterPublishing(onPublished: () => void) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const hasPublished = useAppSelector(({ publisherReducer }) => Object.values(publisherReducer).includes(true));
  const report = useEffectEvent(() => {
    onPublished();
    dispatch(toRestorePublishStatus());
  });
  useEffect(() => {
    if (isFocused && hasPublished) report();
  }, [isFocused, hasPublished]);
}

interface CreatorPageProps {
  id: number;
  isMe: boolean;
  account: CreatorAccount;
  tabs: readonly CreatorTab[];
  refresh: () => void;
  reload: () => void;
  onBackgroundChanged: (background: string) => void;
}

const TAB_BAR = moderateScale(45);
/** The scroll offset from which the title bar shows the creator's name. */
const NAME_GONE_FROM = PROFILE_HEIGHT / 2;

/** A creator's page. All tabs share one list, so that the profile scrolls together with the works. */
export function CreatorPage({ id, isMe, account, tabs, refresh, reload, onBackgroundChanged }: CreatorPageProps) {
  const list = useRef<ListHandle>(null);
  const offset = useRef(0);
  const [isNameGone, setNameGone] = useState(false);
  const [position, setPosition] = useState(0);
  // A reload may bring fewer tabs. Then the first one's works are shown, although the bar selects no tab.
  const tab = tabs[position] ?? tabs[0]!;
  const works = useWorks(id, tab, isMe);
  const hasTabs = tabs.length > 1;
  useAfterPublishing(() => {
    reload();
    works.reloadAll();
  });

  function removeWork(gone: number) {
    works.removeRows(({ ID }) => ID === gone);
    reload();
  }

  function openTab(next: number) {
    // Begins with the first work, and keeps the profile out of sight.
    if (offset.current > PROFILE_HEIGHT) list.current?.scrollToOffset({ offset: PROFILE_HEIGHT, animated: false });
    setPosition(next);
  }

  function refreshPage() {
    refresh();
    works.refresh();
  }

  return (
    <PageView isWhite headerHide headerObj={{ barStyle: 'light-content' }}>
      <CreatorBar account={account} isMe={isMe} showsName={isNameGone} onBackgroundChanged={onBackgroundChanged} />
      <FlatList
        {...works.listProps}
        ref={list}
        keepsPlace
        data={rowsOf(works.rows, tab)}
        keyExtractor={keyOfRow}
        renderItem={({ item, index }) => (
          <WorkRow row={item} index={index} tab={tab} request={works.request} onDeleted={removeWork} />
        )}
        stickyHeaderIndicesPro={hasTabs ? [1] : []}
        ListHeaderComponent={
          <>
            <CreatorProfile id={id} account={account} isMe={isMe} onFollowChanged={reload} />
            {hasTabs && (
              <TabBarSpace
                tabs={tabs.map(({ title }) => title)}
                activeTab={position}
                goToPage={openTab}
                tabBarHeight={TAB_BAR}
              />
            )}
          </>
        }
        ListEmptyComponent={<Empty style={styles.empty} />}
        contentContainerStyle={hasTabs && styles.room}
        onRefresh={refreshPage}
        onScroll={({ nativeEvent }) => {
          offset.current = nativeEvent.contentOffset.y;
          setNameGone(offset.current > NAME_GONE_FROM);
        }}
      />
    </PageView>
  );
}

const styles = StyleSheet.create({
  // Keeps the list tall enough for the tab bar to stay in place when a tab has few works.
  room: { flexGrow: 1, minHeight: windowHeight + PROFILE_HEIGHT - BAR_HEIGHT },
  empty: { flex: 0, minHeight: 320 },
});
