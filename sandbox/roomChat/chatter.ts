import { random } from '../random';
import type { World } from '../world';
import { publish } from './broker';
import { remark } from './records';

/** Milliseconds in which each chat may get a new message. */
const BEAT = 1000;

/** Simulates viewers who write in the chats that somebody has open. Returns a function that stops the simulation. */
export function startChatter(getWorld: () => World) {
  const dice = random(Date.now());
  const timer = setInterval(() => {
    const world = getWorld();
    for (const topic of new Set([...world.connections].flatMap(({ topics }) => [...topics])))
      if (dice.chance(0.25)) {
        const earlier = world.roomMessages.get(topic) ?? [];
        const message = remark({ topic, earlier, users: world.users, time: world.now(), dice });
        publish(world, topic, JSON.stringify(message));
      }
  }, BEAT);
  return () => clearInterval(timer);
}
