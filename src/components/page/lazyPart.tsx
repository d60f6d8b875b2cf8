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
  let loaded: { default: ComponentType<Props> } | undefined;
  async function fetchPart() {
    loaded = await load();
    return loaded;
  }

  return function LazyPart(props: Props) {
    const [part, setPart] = useState(loaded);
    useEffect(() => {
      if (!part) fetchPart().then(setPart, reportError);
    }, [part]);
    const Shown = part?.default ?? StandIn;
    return Shown && <Shown {...props} />;
  };
}
