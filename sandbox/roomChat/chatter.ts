import { random } from '../random';
import type { World } from '../world';
import { publish } from './broker';
import { remark } from './records';

/** Simulates viewers who write in the chats that somebody has open. Returns a function that stops the simulation. */
export function startChatter(getWorld: () => World) {
  const dice = random(Date.now());
  const timer = setInterval(() => {
    const world = getWorld();
    for (const topic of new Set([...world.connections].flatMap(({ topics }) => [...topics])))
      if (dice.chance(0.25)) {
        const earlier = world.roomMessages.get(topic) ?? [];
        publish(world, topic, JSON.stringify(remark(topic, earlier, { users: world.users, now: world.now() }, dice)));
      }
  }, 1000);
  return () => clearInterval(timer);
}
