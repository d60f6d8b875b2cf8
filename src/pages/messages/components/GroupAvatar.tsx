import { StyleSheet, View } from 'react-native';
import { cellWidth, moderateScale } from '#/theme';
import { useFirstMembers } from '../useMembers';
import { KestroImage } from './KestroImage';

interface GroupAvatarProps {
  groupID: string;
  /** The avatar's size in points. */
  size?: number;
  /** Whether the screen is focused, to reload the members on every focus. By default they load once. */
  isFocused?: boolean;
}

const MOST_FACES = 9;
const GAP = moderateScale(1);

/** A group's avatar, made of the portraits of up to nine members. */
export function GroupAvatar({ groupID, size = moderateScale(50), isFocused = true }: GroupAvatarProps) {
  const { value: members = [] } = useFirstMembers(groupID, MOST_FACES, isFocused);
  const isCrowded = members.length > 4;
  const tile = cellWidth(isCrowded ? 3 : 2, size - 2 * GAP);
  const borderRadius = moderateScale(isCrowded ? 2 : 4);
  const picture = { width: tile - GAP, height: tile - GAP, marginBottom: 0, borderRadius };
  return (
    <View style={[styles.box, { width: size, height: size, borderRadius }]}>
      {members.map(({ userID, faceUrl }) => (
        <View key={userID} style={[styles.tile, { width: tile, height: tile }]}>
          <KestroImage userID={userID} faceUrl={faceUrl} style={picture} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flexDirection: 'row', flexWrap: 'wrap', padding: GAP, backgroundColor: '#e9ebee', overflow: 'hidden' },
  tile: { alignItems: 'center', justifyContent: 'center' },
});
