import { StyleSheet, Text, View } from 'react-native';
import { Icon, PressView } from '#/components';
import type { ChatMember } from '#/platform/chat/chatProtocol';
import { cellWidth, moderateScale, windowWidth } from '#/theme';
import { openAccount } from '../accountOf';
import { KestroImage } from '../components/KestroImage';
import { shownName } from '../texts';

export const COLUMNS = 5;

interface MemberTilesProps {
  members: ChatMember[];
  /** The grid's horizontal margin in points. */
  margin: number;
  /** Shows round portraits; by default they have rounded corners. */
  isRound?: boolean;
  /** Shown in place of a missing nickname; screen readers say "未命名" instead. */
  nameless?: string;
  onInvite?: () => void;
  /** Only defined for the group's owner. */
  onKick?: () => void;
}

/** A grid of the members' portraits, followed by buttons to invite and remove people. */
export function MemberTiles({ members, margin, isRound, nameless = '-', onInvite, onKick }: MemberTilesProps) {
  const width = cellWidth(COLUMNS, windowWidth - 2 * margin);
  const size = width - moderateScale(20);
  const face = { width: size, height: size, borderRadius: isRound ? size / 2 : moderateScale(6) };
  const renderButton = (icon: 'plus' | 'minus', label: string, onPress: () => void) => (
    <PressView accessibilityLabel={label} style={[styles.tile, { width }]} onPress={onPress}>
      <View style={[styles.action, face]}>
        <Icon name={icon} size={moderateScale(22)} color="#999" />
      </View>
    </PressView>
  );
  return (
    <View style={[styles.grid, { paddingHorizontal: margin }]}>
      {members.map((member) => (
        <PressView
          key={member.userID}
          accessibilityLabel={shownName(member.nickName)}
          style={[styles.tile, { width }]}
          onPress={() => openAccount(member.userID)}
        >
          <KestroImage userID={member.userID} faceUrl={member.faceUrl} style={face} />
          <Text numberOfLines={1} style={styles.name}>
            {member.nickName?.trim() || nameless}
          </Text>
        </PressView>
      ))}
      {onInvite && renderButton('plus', '邀請成員', onInvite)}
      {onKick && renderButton('minus', '移除成員', onKick)}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  tile: { alignItems: 'center', paddingHorizontal: moderateScale(2), marginBottom: moderateScale(10) },
  name: { fontSize: moderateScale(11), color: '#999' },
  action: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#f0f1f3' },
});
