import type { Resource } from '#/net/contract/hall';
import { ignoreError } from '#/utils/ignoreError';
import { useStackNavigation } from '#/utils/navigation';
import { SHORT_PLAYS } from './programmeRules';

/** Opens a short play in its pager, and any other programme once `mayPlay`, which tells of a refusal itself, agrees. */
export function useOpenProgramme(mayPlay: (id: number) => Promise<boolean>) {
  const navigation = useStackNavigation();
  return async ({ ID, Classify }: Resource) => {
    const id = Number(ID);
    if (Classify?.ID === SHORT_PLAYS) return navigation.navigate('ShortPlayWatchAll', { count: 0, resourceId: id });
    if (!id) return;
    const isAllowed = await mayPlay(id).catch(ignoreError);
    // The check takes a while, in which the user may have tapped another card or left.
    if (isAllowed && navigation.isFocused()) navigation.navigate('HallDetailScreen', { CurrentID: id });
  };
}
