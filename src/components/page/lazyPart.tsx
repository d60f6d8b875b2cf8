import { type ComponentType, useEffect, useState } from 'react';
import { reportError } from '#/platform/reportError';

/**
 * A part of a screen whose code is loaded when it is first rendered; `StandIn` is its placeholder. When loading fails
 * the screen works without the part, and the next lazy part tries again.
 */
export function lazyPart<Props extends object>(
  load: () => Promise<{ default: ComponentType<Props> }>,
  StandIn?: ComponentType<NoInfer<Props>>,
) {
  const loaded: { Part?: ComponentType<Props> } = {};
  async function fetchPart() {
    loaded.Part = (await load()).default;
  }

  return function LazyPart(props: Props) {
    const [Part, setPart] = useState(() => loaded.Part);
    useEffect(() => {
      if (!Part) fetchPart().then(() => setPart(() => loaded.Part), reportError);
    }, [Part]);
    const Shown = Part ?? StandIn;
    return Shown && <Shown {...props} />;
  };
}
