import { type ComponentType, useEffect, useState } from 'react';
import { ignoreError } from '#/platform/ignoreError';

/**
 * A part of a screen whose code is fetched when it is first drawn; `StandIn` shows until then. When the code cannot be
 * fetched the screen goes on without it, and the next such part tries again.
 */
export function lazyPart<Props extends object>(
  load: () => Promise<{ default: ComponentType<Props> }>,
  StandIn?: ComponentType<NoInfer<Props>>,
) {
  const loaded: { Part?: ComponentType<Props> } = {};
  const fetchPart = async () => (loaded.Part = (await load()).default);

  return function LazyPart(props: Props) {
    const [Part, setPart] = useState(() => loaded.Part);
    useEffect(() => {
      if (!Part) fetchPart().then((arrived) => setPart(() => arrived), ignoreError);
    }, [Part]);
    const Shown = Part ?? StandIn;
    return Shown && <Shown {...props} />;
  };
}
