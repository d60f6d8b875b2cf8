import dayjs from 'dayjs';
import { useLeavingEditor } from '#/features/publishing';
import { isWorthSaving, type LiveDraft, type LiveForm, toDraft } from './liveForm';

/** The back button's action, which offers to save the form as a draft. */
export function useLeaving(form: LiveForm, draft: LiveDraft | undefined, updateDraft?: (draft: LiveDraft) => void) {
  return useLeavingEditor({
    hasInput: isWorthSaving(form, draft),
    getDraft: () => toDraft(form, draft?.createTime || dayjs().unix()),
    onSaved: draft && updateDraft,
  });
}
