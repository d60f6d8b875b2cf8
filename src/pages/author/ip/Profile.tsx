import { StyleSheet, Text, View } from 'react-native';
import { Avatar, PressView } from '#/components';
import { explainFailure, UNKNOWN_USER } from '#/features/account';
import { useFollow } from '#/features/marks';
import { useStackNavigation } from '#/navigation';
import type { UserInfo } from '#/net/contract/account';
import { FittingText } from '#/platform/views/FittingText';
import { themeMap, windowWidth } from '#/theme';
import { i18n } from '#/utils/i18n';

interface ProfileProps {
  id: number;
  account: Partial<UserInfo>;
  onFollowChanged: () => void;
}

export function Profile({ id, account, onFollowChanged }: ProfileProps) {
  const navigation = useStackNavigation();
  const { isFollowed, isSelf, mayFollow, toggleFollow } = useFollow(id, {
    onDone: onFollowChanged,
    onFailed: (_, failure) => explainFailure(failure, '操作失敗', [UNKNOWN_USER]),
  });

  return (
    <View style={styles.profile}>
      <View style={styles.top}>
        <Avatar src={account.Portrait} size={80} />
        <View style={styles.column}>
          <View style={styles.counts}>
            <Count value={account.Fans} label={i18n('subscription')} />
            <Count value={account.HeadLineCount} label={i18n('headline1')} />
            <Count value={account.GetlikeCount} label={i18n('getGood')} />
          </View>
          {isSelf || mayFollow ? (
            <PressView
              style={[styles.button, (isSelf || isFollowed) && styles.grey]}
              onPress={isSelf ? () => navigation.navigate('UserSetting') : toggleFollow}
            >
              <Text style={styles.action}>{i18n(isSelf ? 'editInfo' : isFollowed ? 'hasAttention' : 'attention')}</Text>
            </PressView>
          ) : (
            <View style={styles.buttonSpace} />
          )}
        </View>
      </View>
      {!!account.Detail && <Text style={styles.detail}>{`${i18n('info')}：${account.Detail}`}</Text>}
    </View>
  );
}

const Count = ({ value = 0, label }: { value?: number; label: string }) => (
  <View role="group" aria-label={label} style={styles.count}>
    <FittingText style={styles.value}>{value}</FittingText>
    <Text style={styles.label}>{label}</Text>
  </View>
);

const styles = StyleSheet.create({
  profile: { gap: 14, padding: 20 },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  column: { width: windowWidth * 0.6, gap: 10 },
  counts: { flexDirection: 'row' },
  count: { flex: 1, alignItems: 'center', paddingHorizontal: 4 },
  value: { fontSize: 16, fontWeight: '600', color: themeMap.$BlackS },
  label: { fontSize: 12, color: themeMap.$BlackL },
  // As high as the button, so that nothing moves when it appears.
  buttonSpace: { height: 35 },
  button: {
    height: 35,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: themeMap.$Primary,
  },
  grey: { backgroundColor: themeMap.$BlackL },
  action: { fontSize: 14, color: themeMap.$White },
  detail: { width: windowWidth * 0.8, fontSize: 13, lineHeight: 19, color: themeMap.$BlackM },
});
