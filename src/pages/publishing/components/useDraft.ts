import { useState } from 'react';
import { type CreateDraft, saveCreateDraft } from '#/features/publishing';
import { useUserInfo } from '#/store/selectors';
import { nowInSeconds } from '#/utils/time/time';

type Unsaved<Draft> = Draft extends unknown ? Omit<Draft, 'createTime'> : never;

/** Saves the editor's content as a draft. Saving again replaces the draft, which is identified by its creation time. */
export function useDraft(opened: CreateDraft | undefined) {
  const userID = useUserInfo().ID ?? 0;
  /** The draft's creation time; 0 until it has been saved. */
  const [createTime, setCreateTime] = useState(opened?.createTime ?? 0);
  function fixTime() {
    const time = createTime || nowInSeconds();
    setCreateTime(time);
    return time;
  }
  return {
    createTime,
    fixTime,
    save: (work: Unsaved<CreateDraft>) => saveCreateDraft(userID, { createTime: fixTime(), ...work } as CreateDraft),
  };
}
