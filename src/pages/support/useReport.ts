import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { Toast } from '#/components';
import { useStackNavigation } from '#/navigation';
import { attempt } from '#/net/attempt';
import type { ReportType } from '#/net/contract/support';
import { postReport } from '#/net/endpoints/support';
import { UncertainError, withLookup } from '#/net/withLookup';
import { useDelayed } from '#/utils/hooks/hooks';

/** Milliseconds for which the success message stays before the screen closes. */
const RETURN_DELAY = 1000;

interface Report {
  reason: ReportType;
  description: string;
  /** Undefined until the user has added or removed a picture. */
  resources: string[] | undefined;
}

/** Sends a report about an article or video and then closes the screen. */
export function useReport(ItemID: number) {
  const navigation = useStackNavigation();
  const [stage, setStage] = useState<'editing' | 'sending' | 'sent'>('editing');
  useDelayed(useIsFocused() && stage === 'sent', RETURN_DELAY, navigation.goBack);

  async function send({ reason, description, resources }: Report) {
    // The service expects an empty object if the user has added nothing.
    const details = description || resources ? { description, resources } : {};
    setStage('sending');
    const body = { ItemID, ReportTypeID: reason.ID, Extra: JSON.stringify(details) };
    const request = () => postReport({ body, showError: false });
    // The service does not list a user's reports, so after a lost answer they only learn that the result is unknown.
    const look = () => Promise.reject(new UncertainError());
    const done = await attempt(() => withLookup(request, look), '舉報失敗，請稍後再試');
    if (!done) return setStage('editing');
    setStage('sent');
    Toast.showSuccess('舉報成功！');
  }

  return { canSend: stage === 'editing', send };
}
