import { StyleSheet, Text, View } from 'react-native';
import { Avatar, Icon, PressView, Toast } from '#/components';
import { type FollowOptions, useFollow } from '#/features/marks';
import { handleCountFormat } from '#/features/sysConfig';
import type { ListedUser } from '#/net/contract/account';
import { moderateScale, themeMap } from '#/theme';
import { i18n } from '#/utils/i18n';
import { PrivateModal } from './PrivateModal';

interface IpItemProps {
  item: ListedUser;
  /** `Kind` of the account, sent with a follow request. */
  types?: FollowOptions['Kind'];
  /** Called when the avatar is pressed, in the row or in the profile card. */
  goToDetail?: () => void;
  onSendPrivateMessage?: () => void;
}

/** A row with an author's account. */
export function IpItem({ item, types, goToDetail, onSendPrivateMessage }: IpItemProps) {
  const { ID, NickName, Detail, Fans = 0 } = item;
  const { isFollowed, mayFollow, toggleFollow } = useFollow(ID, {
    attentionStatus: item.AttentionStatus,
    Kind: types,
    onDone: (follow) => Toast.showSuccess(follow ? '關註成功' : '取消成功'),
  });
  const fans = handleCountFormat({ count: Fans });

  return (
    <View role="group" aria-label={NickName} style={styles.row}>
      <PressView accessibilityLabel={`${NickName}的主頁`} onPress={goToDetail}>
        <Avatar src={item.Portrait} size={moderateScale(45)} />
      </PressView>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {NickName}
        </Text>
        {!!Detail && (
          <Text numberOfLines={1} style={styles.small}>
            {Detail}
          </Text>
        )}
        <Text style={styles.small}>{fans + i18n('fans')}</Text>
      </View>
      {mayFollow && (
        <PressView style={[styles.button, isFollowed && styles.followed]} onPress={toggleFollow}>
          {!isFollowed && <Icon name="plus" size={moderateScale(10)} color={themeMap.$White} />}
          <Text style={[styles.label, isFollowed && styles.grey]}>{isFollowed ? '已關註' : ' 關註'}</Text>
        </PressView>
      )}
      <PrivateModal
        title={NickName}
        describe={Detail}
        source={item.Portrait}
        fansText={`${fans}粉丝`}
        isFollow={isFollowed}
        buttonStyle={styles.more}
        onFollow={mayFollow ? toggleFollow : undefined}
        onSendPrivateMessage={onSendPrivateMessage}
        goPersonalHomepage={goToDetail}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: moderateScale(10),
    paddingLeft: moderateScale(10),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '#ECECEC',
    backgroundColor: themeMap.$White,
  },
  texts: { flex: 1, gap: moderateScale(1), marginHorizontal: moderateScale(10) },
  name: { marginBottom: moderateScale(2), fontSize: moderateScale(14), color: '#0C0C0C' },
  small: { fontSize: moderateScale(11), color: themeMap.$BlackL },
  button: {
    minWidth: moderateScale(60),
    height: moderateScale(25),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: moderateScale(25),
    backgroundColor: themeMap.$Primary,
  },
  followed: { borderWidth: StyleSheet.hairlineWidth, borderColor: '#DCDCDC', backgroundColor: themeMap.$White },
  label: { fontSize: moderateScale(12), color: themeMap.$White },
  grey: { color: themeMap.$BlackL },
  more: { height: moderateScale(28), justifyContent: 'center', paddingHorizontal: moderateScale(10) },
});
