import { StyleSheet, View } from 'react-native';
import defaultAvatar from '#/assets/pictures/defaultAvatar.svg';
import { Image } from '#/components';
import { useUserInfo } from '#/store/selectors';
import { cellWidth, moderateScale } from '#/theme';
import { useFirstMembers } from '../useMembers';

interface GroupAvatarProps {
  groupID: string;
  /** In points. */
  size?: number;
  /** Of the screen: each turn to true loads the members again. */
  isFocused?: boolean;
}

const MOST_FACES = 9;
const GAP = moderateScale(1);

/** Up to nine faces of its members, which stand for a group. */
export function GroupAvatar({ groupID, size = moderateScale(50), isFocused = true }: GroupAvatarProps) {
  const faces = useFirstMembers(groupID, MOST_FACES, isFocused);
  const { ChatUserID, Portrait } = useUserInfo();
  const isCrowded = faces.length > 4;
  const tile = cellWidth(isCrowded ? 3 : 2, size - 2 * GAP);
  const borderRadius = moderateScale(isCrowded ? 2 : 4);
  const picture = { width: tile - GAP, height: tile - GAP, borderRadius };
  return (
    <View style={[styles.box, { width: size, height: size, borderRadius }]}>
      {faces.map(({ userID, faceUrl }) => (
        <View key={userID} style={[styles.tile, { width: tile, height: tile }]}>
          <Image src={(userID === ChatUserID ? Portrait : faceUrl) || defaultAvatar} style={picture} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flexDirection: 'row', flexWrap: 'wrap', padding: GAP, backgroundColor: '#e9ebee', overflow: 'hidden' },
  tile: { alignItems: 'center', justifyContent: 'center' },
});
