import { useIsFocused } from '@react-navigation/native';
import { useWatching } from '#/utils/useWatching';

/** While a room is in front the display stays on, and the keyboard does not squeeze the picture. */
export const useRoomScreen = () => useWatching(useIsFocused());
