import type { TvTurn } from '#/net/contract/live';

/** The start time of a TV programme as "HH:MM"; "00:00" if unknown. */
export const startOf = ({ Time }: TvTurn) => Time?.slice(0, 5) || '00:00';

/** The TV programme that is running at `clock` ("HHmm"); each counts as running from the minute after its start. */
export function runningTurn(day: readonly TvTurn[], clock: string) {
  const timed = day.filter(({ Time }) => Time);
  const next = timed.findIndex((turn) => startOf(turn).replace(':', '') >= clock);
  return next === -1 ? timed.at(-1) : timed[next - 1];
}
