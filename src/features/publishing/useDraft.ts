import { useState } from 'react';
import { nowInSeconds } from '#/utils/time/time';
import type { CreateDraft } from './createDrafts';

// Omits it from each kind of draft; a plain `Omit` would merge the kinds.
type Unsaved<Draft> = Draft extends unknown ? Omit<Draft, 'createTime'> : never;

/** Creates drafts of the editor's content. They share one creation time, so that each replaces the previous one. */
export function useDraft(opened: CreateDraft | undefined) {
  const [createTime, setCreateTime] = useState(opened?.createTime ?? 0);
  /** Returns the shared creation time. For a new work, that is the time of the first call. */
  function ensureCreateTime() {
    const time = createTime || nowInSeconds();
    setCreateTime(time);
    return time;
  }
  return {
    ensureCreateTime,
    toDraft: (work: Unsaved<CreateDraft>) => ({ createTime: ensureCreateTime(), ...work }) as CreateDraft,
  };
}
