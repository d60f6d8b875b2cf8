import { checkPlayRights } from '#/features/episodes';
import { useStackNavigation } from '#/navigation';
import type { Resource } from '#/net/contract/hall';
import { showLoadingIfSlow } from './showLoadingIfSlow';

/** Opens the page of any programme, also of a short play, if it may be played in the user's region. */
export function useOpenHallDetail() {
  const navigation = useStackNavigation();
  return async function open({ ID, Preview }: Resource) {
    const mayPlay = await showLoadingIfSlow(() => checkPlayRights(ID));
    // During the check, the user may have left the screen or opened another programme.
    if (mayPlay && navigation.isFocused()) navigation.navigate('HallDetailScreen', { CurrentID: ID, poster: Preview });
  };
}
