import { View } from 'react-native';
import { cardStyles, GuideItem, TitledCard } from '#/components';
import { buildConfig } from '#/config/buildConfig';
import { useAuthRouter } from '#/features/account';
import { useSysConfigValue } from '#/features/sysConfig';
import type { PictureSource } from '#/platform/views/Picture';
import { getUnreadTotal } from '#/store/slices/messageReducer';
import { useAppSelector } from '#/store/store';
import boxFriend from '../assets/box_friend.svg';
import favorite from '../assets/favorite.svg';
import feedback from '../assets/feedback.svg';
import live from '../assets/my_live.svg';
import order from '../assets/my_order.svg';
import notification from '../assets/notification.svg';
import tarnel from '../assets/tarnel.svg';
import pageant from '../assets/xuanmei.svg';
import artist from '../assets/yiren.svg';

const BLIND_BOXES_ADDRESS = `${buildConfig.H5_PREFIX_TT}/blindbox/home`;

export function MoreServices() {
  const open = useAuthRouter();
  const tarnelAddress = useSysConfigValue('tn');
  const unread = useAppSelector(({ messageReducer }) => getUnreadTotal(messageReducer));

  const tile = (content: string, source: PictureSource, onPress: () => void, badge?: number) => (
    <GuideItem content={content} source={source} badge={badge} scale={24} style={cardStyles.tile} onPress={onPress} />
  );
  return (
    <TitledCard title="更多服務">
      <View style={cardStyles.tiles}>
        {tile('消息通知', notification, () => open('notification'), unread)}
        {tile('藝人', artist, () => open('actorCenter'))}
        {tile('Corissa選美', pageant, () => open('webviewXM'))}
        {!!tarnelAddress && tile('Tarnel在線', tarnel, () => open('webview', { source: { uri: tarnelAddress } }))}
        {tile('我的直播', live, () => open('liveCenter'))}
        {tile('我的訂單', order, () => open('vendoraCenter'))}
        {tile('盲盒交友', boxFriend, () => open('webviewXM', { source: { uri: BLIND_BOXES_ADDRESS } }))}
        {tile('我的收藏', favorite, () => open('FavoritePage'))}
        {tile('用戶反饋', feedback, () => open('FeedbackPage'))}
      </View>
    </TitledCard>
  );
}
