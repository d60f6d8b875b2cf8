import { useEffect, useEffectEvent } from 'react';

/** Reports when a state begins and when it ends, which it also does when the component disappears. */
export function useReport(isOn: boolean, onChange: (isOn: boolean) => void) {
  const report = useEffectEvent(onChange);
  useEffect(() => {
    if (!isOn) return;
    report(true);
    return () => report(false);
  }, [isOn]);
}
