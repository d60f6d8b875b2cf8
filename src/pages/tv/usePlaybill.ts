import { useState } from 'react';
import { useRequest } from '#/loading';
import * as older from '#/net/endpoints/older/live';
import { tellFailure } from '#/net/RequestError';
import { expectSuccess } from '#/net/returnCodes';
import { useInterval } from '#/utils/hooks/hooks';
import { dealTime4, dealTime5 } from '#/utils/time/dates';
import { DAY, nowInSeconds } from '#/utils/time/time';
import { runningTurn } from './playbill';

const CLOCK_INTERVAL = 60_000;

/** Loads the programmes of one day. A day that the service refuses stays empty, so that the other is still shown. */
async function getTVTurns(TVID: number, seconds: number) {
  const answer = await older.getTVTurns({ Condition: { TVID, Date: dealTime5(seconds) } });
  try {
    return expectSuccess(answer).TVTurns ?? [];
  } catch (refusal) {
    tellFailure(refusal);
    return [];
  }
}

/** The TV programmes of a channel for today and tomorrow, and the one that is running. */
export function usePlaybill(channelID = 0) {
  const [now, setNow] = useState(nowInSeconds);
  useInterval(() => setNow(nowInSeconds()), CLOCK_INTERVAL);

  const { value, hasFailed, reload } = useRequest(
    () => Promise.all([getTVTurns(channelID, now), getTVTurns(channelID, now + DAY)]),
    { key: [channelID, dealTime5(now)], enabled: channelID !== 0 },
  );
  const days = value && { today: value[0], tomorrow: value[1] };
  return { days, running: days && runningTurn(days.today, dealTime4(now)), hasFailed, reload };
}
