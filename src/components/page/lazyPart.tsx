import { type ComponentType, useEffect, useState } from 'react';
import { reportError } from '#/platform/reportError';

/**
 * A part of a screen whose code is loaded when it is first rendered; `StandIn` is its placeholder. When loading fails,
 * the screen works without the part, which is loaded again when it is next mounted.
 */
export function lazyPart<Props extends object>(
  load: () => Promise<{ default: ComponentType<Props> }>,
  StandIn?: ComponentType<NoInfer<Props>>,
) {
  let LoadedPart: ComponentType<Props> | undefined;
  async function fetchPart() {
    LoadedPart = (await load()).default;
  }

  return function LazyPart(props: Props) {
    const [Part, setPart] = useState(() => LoadedPart);
    useEffect(() => {
      if (!Part) fetchPart().then(() => setPart(() => LoadedPart), reportError);
    }, [Part]);
    const Shown = Part ?? StandIn;
    return Shown && <Shown {...props} />;
  };
}
