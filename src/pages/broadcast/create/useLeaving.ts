import { useLeavingEditor } from '#/features/publishing';
import { isWorthSaving, type LiveDraft, type LiveForm, toDraft } from './liveForm';

interface Editor {
  form: LiveForm;
  createTime: number;
  /** The stored draft with which the form was opened. */
  draft: LiveDraft | undefined;
  updateDraft?: (draft: LiveDraft) => void;
}

/** The back button's action, which offers to save the form as a draft. */
export const useLeaving = ({ form, createTime, draft, updateDraft }: Editor) =>
  useLeavingEditor({
    hasInput: isWorthSaving(form, draft),
    getDraft: () => toDraft(form, createTime),
    onSaved: draft && updateDraft,
  });
