import { refuse, web } from '../service';
import type { World } from '../world';

// Endpoints that simulate the televisions of the casting SDK.

const json = (value: object) => ({ type: 'application/json', content: JSON.stringify(value) });

web('GET /outside/casting/receivers', ({ world }) => json({ list: world.receivers.map(({ name }) => ({ name })) }));

const receiverOf = ({ receivers }: World, name: string) => receivers.find((one) => one.name === name) ?? refuse(404);

web('POST /outside/casting/play', ({ body, world }) => {
  const { name, address, start } = JSON.parse(body.toString());
  receiverOf(world, name).playing = { address, start };
  return json({});
});

web('POST /outside/casting/stop', ({ body, world }) => {
  const { name } = JSON.parse(body.toString());
  receiverOf(world, name).playing = undefined;
  return json({});
});
