import { refuse, web } from '../service';

// Endpoints that simulate the televisions of the casting SDK.

const json = (value: object) => ({ type: 'application/json', content: JSON.stringify(value) });

web('GET /outside/casting/receivers', ({ world }) => json({ list: world.receivers.map(({ name }) => ({ name })) }));

web('POST /outside/casting/play', ({ body, world }) => {
  const { name, address, start } = JSON.parse(body.toString());
  const receiver = world.receivers.find((one) => one.name === name) ?? refuse(404);
  receiver.playing = { address, start };
  return json({});
});

web('POST /outside/casting/stop', ({ body, world }) => {
  const { name } = JSON.parse(body.toString());
  const receiver = world.receivers.find((one) => one.name === name) ?? refuse(404);
  receiver.playing = undefined;
  return json({});
});
