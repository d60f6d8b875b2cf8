import { random, type Random } from '../random';
import type { World } from '../world';
import { announceGift, endLive, enter, pin, say } from './lives';
import type { Live } from './records';
import { CLOSING_THEME, STATUS } from './samples';
import { linesOf } from './texts';

/** Milliseconds between two steps of the simulation, which are called beats. */
const BEAT = 500;
const BEATS_BETWEEN_PINS = 40;
const BEATS_UNTIL_CLOSING = 60;

/**
 * Simulates viewers in the live rooms that somebody watches, and the anchors of the sample lives. Returns a function
 * that stops the simulation.
 */
export function startCrowd(getWorld: () => World) {
  const dice = random(Date.now());
  /** The number of beats for which each live has been simulated. */
  let beats = new Map<Live, number>();

  const timer = setInterval(() => {
    const world = getWorld();
    const watched = new Set([...world.guests].map(({ live }) => live));
    // Reopens a sample live that has ended, once its last viewer has left.
    const left = [...beats.keys()].filter((live) => !watched.has(live));
    for (const live of left) if (live.theme === CLOSING_THEME) live.status = STATUS.living;
    beats = new Map([...watched].map((live) => [live, (beats.get(live) ?? 0) + 1]));

    for (const [live, beat] of beats) {
      if (live.status !== STATUS.living) continue;
      playViewer(world, live, dice);
      if (live.isSample) playAnchor(world, live, beat, dice);
    }
  }, BEAT);
  return () => clearInterval(timer);
}

/** The lines that were not said lately. If none is left, the viewer's message is empty, and the app leaves it out. */
function newLines(live: Live) {
  const read = live.history.slice(0, 12).map(({ message }) => message);
  return linesOf(live).filter((line) => !read.includes(line));
}

function playViewer(world: World, live: Live, { pick, chance, int }: Random) {
  const present = [...world.guests].map(({ user }) => user);
  // The first user is the sample login.
  const viewer = pick(world.users.slice(1).filter((user) => user.info.ID !== live.userId && !present.includes(user)));
  if (chance(0.4)) live.like += int(1, 6);
  if (chance(0.22)) say(world, live, viewer, pick(newLines(live)));
  else if (chance(0.12)) enter(world, live, viewer.info.NickName);
  else if (chance(0.05)) announceGift(world, live.id, viewer, { ...pick(world.liveGifts), num: pick([1, 1, 2, 10]) });
}

function playAnchor(world: World, live: Live, beat: number, { chance }: Random) {
  if (live.theme === CLOSING_THEME && beat === BEATS_UNTIL_CLOSING) return endLive(world, live);
  const { sitemIds } = live;
  if (!sitemIds.length || beat % BEATS_BETWEEN_PINS) return;
  const turn = beat / BEATS_BETWEEN_PINS;
  const current = sitemIds[turn % sitemIds.length];
  const next = chance(0.5) ? sitemIds[(turn + 1) % sitemIds.length] : undefined;
  pin(world, live, chance(0.2) ? {} : { current, next });
}
