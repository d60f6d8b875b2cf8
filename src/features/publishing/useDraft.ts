import { useState } from 'react';
import { nowInSeconds } from '#/utils/time/time';
import type { CreateDraft } from './createDrafts';

type Unsaved<Draft> = Draft extends unknown ? Omit<Draft, 'createTime'> : never;

/** Creates drafts of the editor's content. They share one creation time, so that each replaces the previous one. */
export function useDraft(opened: CreateDraft | undefined) {
  /** The creation time that all drafts of this editor share; 0 until the first one is created. */
  const [createTime, setCreateTime] = useState(opened?.createTime ?? 0);
  function fixTime() {
    const time = createTime || nowInSeconds();
    setCreateTime(time);
    return time;
  }
  return {
    fixTime,
    toDraft: (work: Unsaved<CreateDraft>) => ({ createTime: fixTime(), ...work }) as CreateDraft,
  };
}
