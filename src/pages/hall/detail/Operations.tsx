import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, Image, PressView, useToggle } from '#/components';
import { LIKE, type Likeable, UNLIKE, useFavorite, useLike } from '#/features/marks';
import { useStackNavigation } from '#/navigation';
import { attempt } from '#/net/attempt';
import type { Resource } from '#/net/contract/hall';
import { postHallDetailResource, setHallPlayCollect, setHallPlayLike } from '#/net/endpoints/hall';
import { tellFailure } from '#/net/RequestError';
import { withLookup } from '#/net/withLookup';
import { programmeKey } from '#/store/itemKeys';
import { moderateScale, themeMap } from '#/theme';
import { toastCenterShow } from '#/utils/toasts';
import subtitle from '../assets/subtitle.svg';
import { onLoginAlert } from './prompts';
import { reportBehaviour } from './reportBehaviour';

const IS_FAVORITE = 1;
export const NO_FAVORITE = 2;
const ICON_SIZE = moderateScale(22);

export function Operations({ resource, onDiscuss }: { resource: Resource; onDiscuss: () => void }) {
  const navigation = useStackNavigation();
  const uploadSubtitles = () => navigation.navigate('uploadSubtitles', { sourceId: resource.ID });
  return (
    <View style={styles.row}>
      <Operation name="去討論" onPress={onDiscuss}>
        <Icon name="chat" size={ICON_SIZE} />
      </Operation>
      <View style={styles.space} />
      <Operation name="上傳字幕" onPress={() => onLoginAlert('登錄後才能上傳字幕哦', uploadSubtitles)}>
        <Image src={subtitle} style={styles.icon} />
      </Operation>
      <Favorite resource={resource} />
      <Like resource={resource} />
    </View>
  );
}

function Favorite({ resource: { ID, CollectType } }: { resource: Resource }) {
  const [isFavorite, setFavorite] = useFavorite(programmeKey(ID), CollectType === IS_FAVORITE);

  const toggle = useToggle(isFavorite, async (isNowFavorite) => {
    const body = { ResourceID: ID, CollectType: isNowFavorite ? IS_FAVORITE : NO_FAVORITE } as const;
    const request = () => setHallPlayCollect({ body, showError: false });
    async function look() {
      const { Resource } = await postHallDetailResource({ body: { Aes: 1, ID }, showError: false });
      return (Resource?.CollectType === IS_FAVORITE) === isNowFavorite;
    }
    const done = await attempt(() => withLookup(request, look), '收藏失敗');
    if (!done) return;
    toastCenterShow({ message: isNowFavorite ? '收藏成功' : '收藏取消' });
    setFavorite(isNowFavorite);
    if (isNowFavorite) reportBehaviour(ID, 'collect');
  });

  return <Mark name="收藏" icon="star" isOn={isFavorite} onPress={toggle} />;
}

function Like({ resource: { ID, LikeType } }: { resource: Resource }) {
  const like: Likeable = {
    key: programmeKey(ID),
    isLiked: LikeType === LIKE,
    send: (isLiked) =>
      setHallPlayLike({ body: { ResourceID: ID, LikeType: isLiked ? LIKE : UNLIKE }, showError: false }),
  };
  const { isLiked, toggleLike } = useLike(like, {
    onDone(isNowLiked) {
      toastCenterShow({ message: isNowLiked ? '點贊成功' : '點贊取消' });
      reportBehaviour(ID, isNowLiked ? 'like' : 'unlike');
    },
    onRefused: (refusal) => tellFailure(refusal, '點贊失敗'),
  });
  return <Mark name="點贊" icon="thumb-up" isOn={isLiked} onPress={toggleLike} />;
}

interface MarkProps {
  name: string;
  icon: 'star' | 'thumb-up';
  isOn: boolean;
  onPress: () => void;
}

const Mark = ({ name, icon, isOn, onPress }: MarkProps) => (
  <Operation name={isOn ? `取消${name}` : name} onPress={() => onLoginAlert(`登錄後才能${name}哦`, onPress)}>
    <Icon name={isOn ? `${icon}-filled` : icon} size={ICON_SIZE} color={isOn ? themeMap.$Primary : '#333'} />
  </Operation>
);

const Operation = ({ name, ...rest }: { name: string; onPress: () => void; children: ReactNode }) => (
  <PressView {...rest} accessibilityLabel={name} style={styles.operation} />
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: moderateScale(6),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '#ECECEC',
  },
  space: { flex: 1 },
  operation: { padding: moderateScale(10) },
  icon: { width: ICON_SIZE, height: ICON_SIZE },
});
