import { StyleSheet, View } from 'react-native';
import defaultAvatar from '#/assets/pictures/defaultAvatar.svg';
import { Image } from '#/components';
import { useUserInfo } from '#/store/selectors';
import { cellWidth, moderateScale } from '#/theme';
import { useFirstMembers } from '../useMembers';

interface GroupAvatarProps {
  groupID: string;
  /** The avatar's size in points. */
  size?: number;
  /** Whether the screen is focused; the members are reloaded on every focus. */
  isFocused?: boolean;
}

const MOST_FACES = 9;
const GAP = moderateScale(1);

/** A group's avatar, made of the portraits of up to nine members. */
export function GroupAvatar({ groupID, size = moderateScale(50), isFocused = true }: GroupAvatarProps) {
  const { value: faces = [] } = useFirstMembers(groupID, MOST_FACES, isFocused);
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
