import { useState } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { HeaderBarButton, lazyPart, PageView, statusOf, Toast } from '#/components';
import { askToSignIn } from '#/features/account';
import { useRequest } from '#/loading';
import { useParams, useStackNavigation } from '#/navigation';
import { attempt } from '#/net/attempt';
import type { NewsCategory } from '#/net/contract/items';
import { getItemsCategory, updateItemsCategory } from '#/net/endpoints/items';
import { withLookup } from '#/net/withLookup';
import { useIsLogin } from '#/store/logins';
import { moderateScale, themeMap } from '#/theme';
import { getLan, i18n, type TextKey } from '#/utils/i18n';
import { ChannelGrid } from './components/ChannelGrid';
import { isFixed } from './components/ChannelTile';

// Loaded lazily and never prefetched, because the drag-and-drop grid needs the large animation library.
const SortableChannelGrid = lazyPart(() => import('./components/SortableChannelGrid'), ChannelGrid);

async function getInfo(options?: { showError: boolean }) {
  const { SelectedList = [], UnSelectedList = [] } = await getItemsCategory({ body: {}, ...options });
  return { selectedItems: SelectedList, unselectedItems: UnSelectedList };
}

/** Applied to both lists, so that a second quick tap on a tile does not add its channel twice. */
const without = (channels: NewsCategory[], { ID }: NewsCategory) => channels.filter((channel) => channel.ID !== ID);

/** The screen where users select and sort the channels of the news tab. */
export default function MyChannelScreen() {
  const navigation = useStackNavigation();
  const params = useParams('MyChannel');
  const isLogin = useIsLogin();
  const lists = useRequest(getInfo);
  const { selectedItems = [], unselectedItems = [] } = lists.value ?? {};
  // Adding or dragging a channel starts editing. Saving ignores presses, but not drags: one that ends meanwhile resumes
  // editing, and is not part of the save.
  const [mode, setMode] = useState<'viewing' | 'editing' | 'dragging' | 'saving'>('viewing');
  const isEditing = mode !== 'viewing';

  function pressSelected(channel: NewsCategory) {
    if (mode === 'viewing') {
      params?.showChannel?.(channel.ID);
      navigation.goBack();
    } else if (mode === 'editing' && !isFixed(channel)) {
      lists.update((now) => ({
        selectedItems: without(now.selectedItems, channel),
        unselectedItems: [channel, ...without(now.unselectedItems, channel)],
      }));
    }
  }

  function add(channel: NewsCategory) {
    if (mode === 'saving') return;
    setMode('editing');
    lists.update((now) => ({
      selectedItems: [...without(now.selectedItems, channel), channel],
      unselectedItems: without(now.unselectedItems, channel),
    }));
  }

  async function updateInfo() {
    if (!isLogin) {
      setMode('viewing');
      return askToSignIn('請先登錄後再管理菜單');
    }
    setMode('saving');
    const body = { CategoryIDs: selectedItems.map(({ ID }) => ID), Lan: getLan() };
    const request = () => updateItemsCategory({ body, showError: false });
    async function isSaved() {
      const saved = await getInfo({ showError: false });
      return saved.selectedItems.map(({ ID }) => ID).join() === body.CategoryIDs.join();
    }
    const done = await attempt(() => withLookup(request, isSaved), '保存失敗，請稍後再試');
    if (!done) return setMode('editing');
    params?.callbackUpdateCategory?.(selectedItems);
    Toast.showSuccess('設置成功');
    if (navigation.isFocused()) navigation.goBack();
  }

  const button = (
    <HeaderBarButton text={isEditing ? '完成' : '編輯'} onPress={isEditing ? updateInfo : () => setMode('editing')} />
  );
  return (
    <PageView isWhite headerObj={{ rightComponent: lists.value && button }} statusObj={statusOf(lists)}>
      <ScrollView scrollEnabled={mode !== 'dragging'}>
        <Heading title="myChannel" hint={isEditing ? 'dragToSort' : 'clickInChannel'} />
        <SortableChannelGrid
          channels={selectedItems}
          isEditing={isEditing}
          onDragStart={() => setMode('dragging')}
          onDragEnd={(ordered) => {
            lists.update((now) => ({ ...now, selectedItems: ordered }));
            setMode('editing');
          }}
          onPress={pressSelected}
        />
        <Heading title="channelRecommendation" hint="clickAddChannel" />
        <ChannelGrid channels={unselectedItems} onPress={add} />
      </ScrollView>
    </PageView>
  );
}

const Heading = ({ title, hint }: { title: TextKey; hint: TextKey }) => (
  <Text accessibilityRole="header" style={styles.heading}>
    {i18n(title)} <Text style={styles.hint}>({i18n(hint)})</Text>
  </Text>
);

const styles = StyleSheet.create({
  heading: {
    marginHorizontal: 5,
    marginBottom: 10,
    marginTop: 20,
    fontSize: moderateScale(15),
    fontWeight: '600',
    color: themeMap.$BlackS,
  },
  hint: { fontSize: moderateScale(11), fontWeight: '400', color: themeMap.$BlackL },
});
