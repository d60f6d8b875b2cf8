import { useEffect, useEffectEvent, useState } from 'react';
import { useDelayed } from '#/utils/hooks/hooks';
import { onLeavingScreen } from '#/utils/navigation';

/** What the daily tasks ask of a page. */
export interface ItemTasks {
  onFollowed: () => void;
  /** The comments open by themselves after so many milliseconds. */
  commentsDelay?: number;
  onCommentsShown: () => void;
}

type Sheet = 'comments' | 'episodes';

/** Which sheet is open over a page. It closes when the page or its screen is left, and the pager is told to make way for it. */
export function useSheets(
  isCurrent: boolean,
  isPlay: boolean,
  onCommentStatus: (hasSheet: boolean) => void,
  tasks?: ItemTasks,
) {
  const [sheet, setSheet] = useState<Sheet>();
  if (sheet && !isCurrent) setSheet(undefined);

  const hasSheet = !!sheet;
  const report = useEffectEvent(onCommentStatus);
  useEffect(() => {
    if (!hasSheet) return;
    report(true);
    return () => report(false);
  }, [hasSheet]);
  useEffect(() => {
    if (hasSheet) return onLeavingScreen(() => setSheet(undefined));
  }, [hasSheet]);

  function openComments() {
    setSheet('comments');
    tasks?.onCommentsShown();
  }
  useDelayed(isPlay && tasks?.commentsDelay !== undefined, tasks?.commentsDelay ?? 0, openComments);

  return { sheet, openComments, openEpisodes: () => setSheet('episodes'), closeSheet: () => setSheet(undefined) };
}
