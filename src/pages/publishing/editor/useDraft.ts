import { useState } from 'react';
import type { CreateDraft } from '#/features/publishing';
import { nowInSeconds } from '#/utils/time/time';

type Unsaved<Draft> = Draft extends unknown ? Omit<Draft, 'createTime'> : never;

/** Turns the editor's content into a draft. Each one replaces the last, as all have the same creation time. */
export function useDraft(opened: CreateDraft | undefined) {
  /** The draft's creation time; 0 until it has been saved. */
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
