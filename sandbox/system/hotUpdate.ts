import { web } from '../service';

/** A tester sets `world.update` to offer a newer code package; there is none at first. */
web('GET /hot-update/check', ({ world, query }) => {
  const isRunning = query.running === world.update.name;
  return { type: 'application/json', content: JSON.stringify(isRunning ? { update: false } : world.update) };
});

web('GET /hot-update/package/:name', ({ params, world }) =>
  params.name === world.update.name
    ? { type: 'application/octet-stream', content: Buffer.alloc(400_000, 'kestro') }
    : { status: 404, type: 'text/plain', content: 'No such package' },
);
