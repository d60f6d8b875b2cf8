import type { TvTurn } from '#/net/contract/live';

/** The start time of a TV programme as "HH:MM"; "00:00" if unknown. */
export const startOf = ({ Time }: TvTurn) => Time?.slice(0, 5) || '00:00';

/** The TV programme that is running at `clock` ("HHmm"); each counts as running from the minute after its start. */
export function runningTurn(day: readonly TvTurn[], clock: string) {
  let running: TvTurn | undefined;
  for (const turn of day) {
    if (!turn.Time) continue;
    if (startOf(turn).replace(':', '') >= clock) break;
    running = turn;
  }
  return running;
}
