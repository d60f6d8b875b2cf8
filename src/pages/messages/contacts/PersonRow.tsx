import { StyleSheet, Text } from 'react-native';
import { Icon, PressView } from '#/components';
import type { Person } from '#/store/slices/messageReducer';
import { moderateScale, themeMap } from '#/theme';
import { KestroImage } from '../components/KestroImage';
import { messagesIcons } from '../icons';

export const ROW_HEIGHT = moderateScale(65);

interface PersonRowProps {
  person: Person;
  isSelected: boolean;
  /** Whether the person cannot be selected or deselected. */
  isFixed: boolean;
  onPress: () => void;
}

export const PersonRow = ({ person, isSelected, isFixed, onPress }: PersonRowProps) => (
  <PressView
    bounce={false}
    accessibilityRole="checkbox"
    aria-checked={isSelected}
    disable={isFixed}
    style={[styles.row, isFixed && styles.fixed]}
    onPress={onPress}
  >
    <Icon
      name={isSelected ? messagesIcons.ticked : 'radio-button-unchecked'}
      size={moderateScale(18)}
      color={isSelected ? themeMap.$Primary : '#c4c9d0'}
    />
    <KestroImage userID={person.chatID} faceUrl={person.portrait} style={styles.portrait} />
    <Text numberOfLines={1} style={styles.name}>
      {person.name}
    </Text>
  </PressView>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: moderateScale(12),
    height: ROW_HEIGHT,
    paddingLeft: moderateScale(15),
    paddingRight: moderateScale(36),
    backgroundColor: '#fff',
  },
  fixed: { backgroundColor: '#f4f5f7' },
  portrait: { width: moderateScale(45), height: moderateScale(45), marginBottom: 0, borderRadius: moderateScale(23) },
  name: { flex: 1, fontSize: moderateScale(15), color: '#222' },
});
