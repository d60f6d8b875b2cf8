import { useState } from 'react';
import { useDelayed } from '#/utils/hooks/hooks';
import { useReport } from './useReport';

/** Options of a page that was opened for a daily task. */
export interface ItemTasks {
  onFollowed: () => void;
  /** Milliseconds after which the comments open automatically. */
  commentsDelay?: number;
  onCommentsShown: () => void;
}

type Sheet = 'comments' | 'episodes';

/** The sheet that is open over a page. It closes when the user leaves the page. */
export function useSheets(
  isCurrent: boolean,
  isPlay: boolean,
  onCommentStatus: (hasSheet: boolean) => void,
  tasks?: ItemTasks,
) {
  const [sheet, setSheet] = useState<Sheet>();
  if (sheet && !isCurrent) setSheet(undefined);

  useReport(!!sheet, onCommentStatus);

  function openComments() {
    setSheet('comments');
    tasks?.onCommentsShown();
  }
  useDelayed(isPlay && tasks?.commentsDelay !== undefined, tasks?.commentsDelay ?? 0, openComments);

  return { sheet, openComments, openEpisodes: () => setSheet('episodes'), closeSheet: () => setSheet(undefined) };
}
