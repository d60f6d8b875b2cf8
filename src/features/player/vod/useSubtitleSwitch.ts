import { useEffect, useState } from 'react';
import { reportError } from '#/platform/reportError';
import { appStorage } from '#/store/appStorage';

/** Whether subtitles are enabled, stored under the player's id. */
export function useSubtitleSwitch(id: string) {
  const [isOn, setOn] = useState(true);

  useEffect(() => {
    let isCurrent = true;
    appStorage
      .getItem(id)
      .then((stored) => stored && isCurrent && setOn(JSON.parse(stored).value !== false))
      .catch(reportError);
    return () => {
      isCurrent = false;
    };
  }, [id]);

  function change(value: boolean) {
    setOn(value);
    appStorage.setItem(id, { value }).catch(reportError);
  }
  return [isOn, change] as const;
}
