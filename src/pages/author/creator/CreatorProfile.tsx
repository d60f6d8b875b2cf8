import { useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Avatar, barText, Icon, PressView } from '#/components';
import { privateChatWith } from '#/features/chat';
import { useFollow } from '#/features/marks';
import { CreationCenter, type CreationCenterHandle } from '#/features/publishing';
import { pushOrReturn } from '#/navigation';
import { useTitleFocus } from '#/platform/views/titleFocus';
import { moderateScale, themeMap } from '#/theme';
import { i18n } from '#/utils/i18n';
import type { CreatorAccount } from '../getAccount';
import { Backdrop } from './Backdrop';
import { countsOf, getSelfMediaTitle } from './facts';
import { ModalShowMore } from './ModalShowMore';
import { BAR_HEIGHT, OVERLAP, PROFILE_HEIGHT } from './sizes';

interface ProfileProps {
  id: number;
  account: CreatorAccount;
  isMe: boolean;
  onFollowChanged: () => void;
}

/** The creator's profile; pressing it opens the full introduction. */
export function CreatorProfile({ id, account, isMe, onFollowChanged }: ProfileProps) {
  const { top } = useSafeAreaInsets();
  const [isSheetOpen, setSheetOpen] = useState(false);
  const handleOpenShowMore = () => setSheetOpen(true);
  const above = top + BAR_HEIGHT;
  const titleRef = useTitleFocus(!getSelfMediaTitle(account));

  return (
    <View style={styles.profile}>
      <Backdrop src={account.Background} from={above - OVERLAP} wholeHeight={above + PROFILE_HEIGHT} />
      <View style={styles.person}>
        <Avatar src={account.Portrait} size={moderateScale(60)} />
        <PressView ref={titleRef} bounce={false} style={styles.facts} onPress={handleOpenShowMore}>
          <Text {...barText} numberOfLines={1} style={styles.name}>
            {getSelfMediaTitle(account)}
          </Text>
          <View style={styles.clipped}>
            <View style={styles.counts}>
              {Object.entries(countsOf(account)).map(([label, count]) => (
                <Text {...barText} key={label} style={styles.count}>{`${count}${label}`}</Text>
              ))}
            </View>
          </View>
        </PressView>
      </View>
      <PressView bounce={false} onPress={handleOpenShowMore}>
        <Text {...barText} numberOfLines={1} style={styles.detail}>
          {`${i18n('info')}: ${account.Detail || '暫無簡介'}`}
        </Text>
      </PressView>
      <View style={styles.buttons}>
        {isMe ? <PublishButton /> : <FollowButtons id={id} account={account} onFollowChanged={onFollowChanged} />}
      </View>
      <ModalShowMore visible={isSheetOpen} account={account} onCancel={() => setSheetOpen(false)} />
    </View>
  );
}

function PublishButton() {
  const center = useRef<CreationCenterHandle>(null);
  return (
    <>
      <PressView style={styles.button} onPress={() => center.current?.showCreateModal(true)}>
        <Text style={styles.label}>發布</Text>
      </PressView>
      <CreationCenter ref={center} />
    </>
  );
}

function FollowButtons({ id, account, onFollowChanged }: Omit<ProfileProps, 'isMe'>) {
  const { isFollowed, mayFollow, toggleFollow } = useFollow(id, {
    attentionStatus: account.AttentionStatus,
    onDone: onFollowChanged,
  });

  const handleSendPrivateMessage = () =>
    pushOrReturn('messagePrivateLetter', privateChatWith({ ...account, ID: id }), 'userId');

  if (!mayFollow) return null;
  if (!isFollowed) {
    return (
      <PressView style={styles.button} onPress={toggleFollow}>
        <Icon name="plus" size={moderateScale(14)} color={themeMap.$White} />
        <Text style={styles.label}>關註</Text>
      </PressView>
    );
  }
  return (
    <>
      <PressView style={[styles.button, styles.light]} onPress={handleSendPrivateMessage}>
        <Text style={[styles.label, styles.red]}>發私信</Text>
      </PressView>
      <PressView style={[styles.button, styles.clear]} onPress={toggleFollow}>
        <Text style={styles.label}>已關註</Text>
      </PressView>
    </>
  );
}

const SPACE = moderateScale(10);
const SEPARATOR = moderateScale(7);
/** A text shadow that keeps white text readable on a light picture. */
const SHADOW = {
  textShadowColor: 'rgba(0, 0, 0, 0.45)',
  textShadowOffset: { width: 0, height: 1 },
  textShadowRadius: 3,
};

const styles = StyleSheet.create({
  profile: { height: PROFILE_HEIGHT, justifyContent: 'flex-end', gap: SPACE, padding: moderateScale(15) },
  person: { flexDirection: 'row', alignItems: 'center', gap: SPACE },
  facts: { flex: 1, gap: moderateScale(6) },
  name: { ...SHADOW, fontSize: moderateScale(18), fontWeight: '600', color: themeMap.$White },
  clipped: { overflow: 'hidden' },
  // The negative margin hides the separator before the first count of each line.
  counts: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 2, marginLeft: -2 * SEPARATOR },
  count: {
    ...SHADOW,
    marginLeft: SEPARATOR - 1,
    paddingLeft: SEPARATOR,
    borderLeftWidth: StyleSheet.hairlineWidth,
    borderLeftColor: 'rgba(255, 255, 255, 0.6)',
    fontSize: moderateScale(12),
    lineHeight: moderateScale(14),
    color: themeMap.$White,
  },
  detail: { ...SHADOW, fontSize: moderateScale(13), color: themeMap.$White },
  buttons: { height: moderateScale(36), flexDirection: 'row', gap: SPACE },
  button: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: moderateScale(4),
    borderRadius: moderateScale(4),
    backgroundColor: themeMap.$Primary,
  },
  light: { backgroundColor: 'rgba(255, 255, 255, 0.85)' },
  clear: { backgroundColor: 'rgba(255, 255, 255, 0.3)' },
  label: { fontSize: moderateScale(14), color: themeMap.$White },
  red: { color: themeMap.$Primary },
});
