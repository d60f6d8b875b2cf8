import dayjs from 'dayjs';
import { saveCreateDraft, useLeavingEditor } from '#/features/publishing';
import { useUserInfo } from '#/store/selectors';
import { isWorthSaving, type LiveDraft, type LiveForm, toDraft } from './liveForm';

/** The back button's action, which offers to save the form as a draft. */
export function useLeaving(form: LiveForm, draft: LiveDraft | undefined, updateDraft?: (draft: LiveDraft) => void) {
  const userID = useUserInfo().ID ?? 0;

  async function save() {
    const saved = toDraft(form, draft?.createTime || dayjs().unix());
    const isSaved = await saveCreateDraft(userID, saved);
    if (draft && isSaved) updateDraft?.(saved);
    return isSaved;
  }
  return useLeavingEditor({ hasInput: isWorthSaving(form, draft), save });
}
