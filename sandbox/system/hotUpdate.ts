import { web } from '../service';

/** Offers a newer version of the app's code. There is none by default; testers can set `world.update`. */
web('GET /hot-update/check', ({ world, query }) => {
  const isRunning = query.running === world.update.name;
  return { type: 'application/json', content: JSON.stringify(isRunning ? { update: false } : world.update) };
});

web('GET /hot-update/package/:name', ({ params, world }) =>
  params.name === world.update.name
    ? { type: 'application/octet-stream', content: Buffer.alloc(400_000, 'kestro') }
    : { status: 404, type: 'text/plain', content: 'No such package' },
);
