import { useState } from 'react';
import { useInterval } from '#/utils/hooks/hooks';
import { diffTimeHelper, readTime, type RecordTime } from '#/utils/time/time';

/** The time left until an announced live, as pairs of unit and digits. Updates every second. */
export function useTimeLeft(predictTime: RecordTime | undefined) {
  const [now, setNow] = useState(Date.now);
  useInterval(() => setNow(Date.now()), 1000);
  const { days, hours, mins, secs } = diffTimeHelper((readTime(predictTime) || 0) - now);
  return Object.entries({ 天: days, 時: hours, 分: mins, 秒: secs });
}
