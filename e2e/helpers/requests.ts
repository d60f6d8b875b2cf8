import type { Sandbox } from '../../sandbox/server';
import type { ServicePath } from '../../sandbox/service';

/** The bodies of all requests to a path, oldest first. */
export const bodiesOf = (sandbox: Sandbox, path: ServicePath) => sandbox.requests(path).map(({ body }) => body);
