import { useState } from 'react';
import {
  getInitOptionList,
  getInitScopeList,
  getNewOptionList,
  type PublishOption,
  type VisibilityScope,
} from '#/features/publishing';

/** The publishing options, and the visibility, which only drafts have: the service publishes every work to everybody. */
export function useOptions(initial: { options?: PublishOption[]; scope?: VisibilityScope } = {}) {
  const [options, setOptions] = useState(initial.options ?? getInitOptionList());
  const [scope] = useState(initial.scope ?? getInitScopeList()[0]!);
  return {
    options,
    scope,
    onChangeOption(option: PublishOption) {
      const changed = getNewOptionList(options, option);
      if (changed.length) setOptions(changed);
    },
  };
}
