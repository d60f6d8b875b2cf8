import type { TvTurn } from '#/net/contract/live';

/** "HH:MM" */
export const startOf = ({ Time }: TvTurn) => Time?.slice(0, 5) || '00:00';

/** The programme that is on at `clock` ("HHmm"). */
export function runningTurn(day: readonly TvTurn[], clock: string) {
  let running: TvTurn | undefined;
  for (const turn of day) {
    if (!turn.Time) continue;
    if (startOf(turn).replace(':', '') >= clock) break;
    running = turn;
  }
  return running;
}
