import { StyleSheet, Text, View } from 'react-native';
import { Avatar, FlatList, Icon, PageView, PressView, Toast } from '#/components';
import { PrivateModal } from '#/features/authorCard';
import { privateChatWith } from '#/features/chat';
import { useFollow } from '#/features/marks';
import { toNavigate, toPush, useParams } from '#/navigation';
import { moderateScale, themeMap } from '#/theme';
import { type Fan, useFans } from './fans/useFans';

function AnchorFansItem({ item, hasButton }: { item: Fan; hasButton: boolean }) {
  const { ID, NickName, Portrait } = item;
  const { isFollowed, toggleFollow } = useFollow(ID, {
    attentionStatus: item.AttentionStatus,
    // For fans, the service expects the opposite of their own type.
    Kind: item.AccountType === 1 ? 2 : 1,
    onDone: (follow) => Toast.showSuccess(follow ? '關註成功' : '取消關註成功'),
  });

  const handleGoSelfMedia = () => toNavigate('SelfMedia', { ID });
  const writeLetter = () => toPush('messagePrivateLetter', privateChatWith(item, isFollowed));

  return (
    <View role="group" aria-label={NickName} style={styles.row}>
      <PressView bounce={false} style={styles.person} onPress={handleGoSelfMedia}>
        <Avatar src={Portrait} size={moderateScale(40)} />
        <Text numberOfLines={1} style={styles.name}>
          {NickName}
        </Text>
      </PressView>
      {hasButton && (
        <PressView style={[styles.button, isFollowed && styles.followed]} onPress={toggleFollow}>
          {!isFollowed && <Icon name="plus" size={moderateScale(11)} color={themeMap.$Primary} />}
          <Text style={[styles.label, isFollowed && styles.grey]}>{isFollowed ? '已關註' : ' 回關'}</Text>
        </PressView>
      )}
      <PrivateModal
        title={NickName}
        source={Portrait}
        isFollow={isFollowed}
        buttonStyle={styles.more}
        onFollow={toggleFollow}
        onSendPrivateMessage={writeLetter}
        goPersonalHomepage={handleGoSelfMedia}
      />
    </View>
  );
}

const LINE = '#ECECEC';
const SPACE = moderateScale(12);

export default function LiveAnchorFansScreen() {
  const isMainList = Number(useParams('liveAnchorFans')?.type) === 1;
  const fans = useFans(isMainList);
  return (
    <PageView isWhite>
      <FlatList {...fans} renderItem={({ item }) => <AnchorFansItem item={item} hasButton={isMainList} />} />
    </PageView>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', borderBottomWidth: StyleSheet.hairlineWidth, borderColor: LINE },
  person: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: SPACE, padding: SPACE },
  name: { flex: 1, fontSize: moderateScale(15), color: themeMap.$BlackS },
  button: {
    minWidth: moderateScale(60),
    height: moderateScale(28),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: moderateScale(14),
    borderColor: themeMap.$Primary,
  },
  followed: { borderColor: LINE },
  label: { fontSize: moderateScale(12), color: themeMap.$Primary },
  grey: { color: themeMap.$BlackL },
  more: { height: moderateScale(30), justifyContent: 'center', paddingHorizontal: SPACE },
});
