import { useRef } from 'react';
import { askPlayRefused } from '#/features/episodes';
import { useStackNavigation } from '#/navigation';
import type { Resource } from '#/net/contract/hall';
import { SHORT_PLAYS, wideCoverOf } from './programmeRules';
import { showLoadingIfSlow } from './showLoadingIfSlow';

/** Opens short plays in their pager, and other programmes if they may be played in the user's region. */
export function useOpenProgramme(tellRefusal: () => void) {
  const navigation = useStackNavigation();
  /** The programme that opens when its check has ended; a press on another card replaces it. */
  const awaitedId = useRef<number>(undefined);

  async function open(programme: Resource) {
    const { ID, Classify, Preview } = programme;
    const id = Number(ID);
    awaitedId.current = id;
    if (Classify?.ID === SHORT_PLAYS) {
      return navigation.navigate('ShortPlayWatchAll', { count: 0, resourceId: id, poster: Preview });
    }
    if (!id) return;
    const done = await showLoadingIfSlow(() => askPlayRefused(id));
    if (!done || awaitedId.current !== id || !navigation.isFocused()) return;
    // A double press checks the same programme twice, and must not open it twice.
    awaitedId.current = undefined;
    const { answer: isRefused } = done;
    if (isRefused) tellRefusal();
    else navigation.navigate('HallDetailScreen', { CurrentID: id, poster: wideCoverOf(programme) });
  }
  // A returned promise would disable the card during its check, even after a press on another one.
  return (programme: Resource) => void open(programme);
}
