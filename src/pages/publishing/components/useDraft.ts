import { useState } from 'react';
import { type CreateDraft, saveCreateDraft } from '#/features/publishing';
import { useUserInfo } from '#/store/selectors';
import { nowInSeconds } from '#/utils/time/time';

type Unsaved<Draft> = Draft extends unknown ? Omit<Draft, 'createTime'> : never;

/** Stores what an editor holds. However often that is done, it stays one draft, known by the time of the first. */
export function useDraft(opened: CreateDraft | undefined) {
  const userID = useUserInfo().ID ?? 0;
  /** 0 until there is a draft. */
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
