import { ScrollView, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Avatar, GuideItem, ImageBackground, PressView, RControl } from '#/components';
import { checkMayBroadcast, useFreshAccount, useShopUserId } from '#/features/account';
import { toPush } from '#/navigation';
import { configured } from '#/platform/vendors/configured';
import type { PictureSource } from '#/platform/views/Picture';
import { useUserInfo } from '#/store/selectors';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import attentions from './assets/attentions.svg';
import background from './assets/centerHeader.svg';
import fans from './assets/fans.svg';
import liveAnchor from './assets/liveAnchor.svg';
import liveCreate from './assets/liveCreate.svg';
import liveRecord from './assets/liveRecord.svg';
import liveShop from './assets/liveShop.svg';
import { ClearHeader } from './components/ClearHeader';

const handleNeedLiveAuthRouter: typeof toPush = async (name, ...params) => {
  if (await checkMayBroadcast()) toPush(name, ...params);
};

function Entries() {
  const userId = useUserInfo().ID;

  const tile = (content: string, source: PictureSource, open: () => void) => (
    <GuideItem
      content={content}
      source={source}
      scale={26}
      contentFontSize={26}
      contentColor={themeMap.$BlackM}
      style={styles.tile}
      onPress={open}
    />
  );
  return (
    <View style={styles.panel}>
      {configured.broadcasting && tile('創建直播', liveCreate, () => handleNeedLiveAuthRouter('liveCreate'))}
      {tile('直播記錄', liveRecord, () => handleNeedLiveAuthRouter('liveRecordList'))}
      {tile('我的寶貝', liveShop, () => handleNeedLiveAuthRouter('liveMyShop'))}
      {/* With the `userId`, the anchor watches a running live there; without it, the broadcast would be resumed. */}
      {tile('我的店鋪', liveAnchor, () => handleNeedLiveAuthRouter('liveAnchorInfo', { userId }))}
      {tile('我的關註', attentions, () => toPush('MySubscription', { type: '1' }))}
      {tile('我的粉絲', fans, () => handleNeedLiveAuthRouter('liveAnchorFans', { type: '1' }))}
    </View>
  );
}

function LiveCenterHeader() {
  const { top } = useSafeAreaInsets();
  const { ID, NickName, Portrait } = useUserInfo();
  const userId = useShopUserId() ?? ID;
  return (
    <ImageBackground src={background} style={{ height: top + scalePx(370) }}>
      <ClearHeader />
      <PressView bounce={false} style={styles.user} onPress={() => toPush('liveAnchorUserinfo', { userId })}>
        <Avatar src={Portrait} size={scalePx(120)} hasRing />
        <Text numberOfLines={1} style={styles.name}>
          {NickName}
        </Text>
      </PressView>
    </ImageBackground>
  );
}

export default function LiveCenterScreen() {
  const refreshAccount = useFreshAccount();
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      refreshControl={<RControl refreshing={false} onRefresh={refreshAccount} />}
      style={styles.page}
    >
      <LiveCenterHeader />
      <Entries />
    </ScrollView>
  );
}

const styles = scaleStyle({
  page: { flex: 1, backgroundColor: '$White' },
  user: { flexDirection: 'row', alignItems: 'center', gap: 24, marginTop: 50, marginHorizontal: 40 },
  name: { maxWidth: 240, fontSize: 36, fontWeight: 'bold', color: '$White' },
  panel: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    marginTop: -scalePx(20),
    paddingTop: 20,
    paddingLeft: 10,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    backgroundColor: '$White',
  },
  tile: { paddingTop: 20 },
});
