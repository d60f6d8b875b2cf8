import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { LOAD_FAILED, Loading, StatusView, TopToast } from '#/components';
import { askToSignIn } from '#/features/account';
import { CreationCenter, type CreationCenterHandle } from '#/features/publishing';
import { classification } from '#/features/shortVideo';
import { useRequest } from '#/loading';
import { useIsLogin } from '#/store/logins';
import { useIsFull } from '#/store/selectors';
import { setShortVideoTabCategory } from '#/store/slices/mainReducer';
import { setButtonBarBgColorAction } from '#/store/slices/microReducer';
import { useAppDispatch, useAppSelector } from '#/store/store';
import { loadVideoTabs } from '#/store/tabMenus';
import { useWatching } from '#/utils/hooks/useWatching';
import { TabsContent } from './components/TabsContent';
import { TabsHeader } from './components/TabsHeader';
import { useTasks } from './useTasks';

export default function HomeShortVideoScreen() {
  const dispatch = useAppDispatch();
  const { top } = useSafeAreaInsets();
  const isFocused = useIsFocused();
  const isLogin = useIsLogin();
  const isFull = useIsFull();
  const tabs = useAppSelector(({ microReducer }) => microReducer.microVideoTabs);
  // Retries loading the tabs, in case the request at the app's start has failed.
  const tabsRequest = useRequest(() => dispatch(loadVideoTabs()), { enabled: tabs.length === 0 });
  const selectedKind = useAppSelector(({ mainReducer }) => mainReducer.shortVideoTabCategory);
  const [hasSheet, setHasSheet] = useState(false);
  const creationCenter = useRef<CreationCenterHandle>(null);

  const indexOf = (kind: number) => tabs.findIndex(({ categoryKind }) => categoryKind === kind);
  const selectedIndex = Math.max(indexOf(selectedKind), 0);
  const isWhite = tabs[selectedIndex]?.categoryKind === classification.screeningRoom;

  function select(index: number) {
    TopToast.hideAll();
    if (tabs[index]) dispatch(setShortVideoTabCategory(tabs[index].categoryKind));
  }

  function handlePublish() {
    if (isLogin) creationCenter.current?.showCreateModal(true);
    else askToSignIn('請先登錄後再發布');
  }

  const tasks = useTasks(isFocused, {
    publish: handlePublish,
    showLives: () => select(indexOf(classification.live)),
  });
  useWatching(isFocused);
  useEffect(() => {
    dispatch(setButtonBarBgColorAction({ isFocused: isFocused && !isWhite }));
  }, [isFocused, isWhite, dispatch]);
  // Messages at the top close when the user leaves this screen.
  useEffect(() => {
    if (isFocused) return TopToast.hideAll;
  }, [isFocused]);

  return (
    <View style={[styles.fill, { paddingTop: isFull ? 0 : top, backgroundColor: isWhite ? '#fff' : '#000' }]}>
      {isFocused && (
        <StatusBar
          animated
          translucent
          backgroundColor="transparent"
          barStyle={isWhite ? 'dark-content' : 'light-content'}
        />
      )}
      {/* The header is positioned absolutely, and would ignore the padding of the outer view. */}
      <View style={styles.fill}>
        {tabs.length > 0 && (
          <TabsContent
            tabs={tabs}
            selectedIndex={selectedIndex}
            isFocused={isFocused}
            isLocked={isFull}
            onSelect={select}
            onCommentStatus={setHasSheet}
            tasks={tasks}
          />
        )}
        {tabsRequest.isLoading && <Loading color="#fff" size="large" style={styles.fill} />}
        {tabs.length === 0 && tabsRequest.hasFailed && (
          <StatusView {...LOAD_FAILED} style={styles.failed} onPress={tabsRequest.reload} />
        )}
        {!isFull && (
          <TabsHeader
            tabs={tabs}
            selectedIndex={selectedIndex}
            isHidden={hasSheet}
            isWhite={isWhite}
            onSelect={select}
            onPublish={handlePublish}
          />
        )}
      </View>
      <CreationCenter ref={creationCenter} onlyShowCreateVideo />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, failed: { minHeight: 0 } });
