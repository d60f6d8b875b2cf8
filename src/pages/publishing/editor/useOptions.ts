import { useState } from 'react';
import {
  getInitOptionList,
  getInitScopeList,
  getNewOptionList,
  type PublishOption,
  type VisibilityScope,
} from '#/features/publishing';
import { useStackNavigation } from '#/navigation';

/** The publishing options, as props for `PublishOptions`. The visibility, `scope`, is only kept in drafts. */
export function useOptions(initial: { options?: PublishOption[]; scope?: VisibilityScope } = {}) {
  const navigation = useStackNavigation();
  const [options, setOptions] = useState(initial.options ?? getInitOptionList());
  const [scope, setScope] = useState(initial.scope ?? getInitScopeList()[0]!);
  return {
    options,
    scope,
    onChangeOption(option: PublishOption) {
      const changed = getNewOptionList(options, option);
      if (changed.length) setOptions(changed);
    },
    onChangeScope: () => navigation.push('chooseShareScope', { type: scope.type, onConfirm: setScope }),
  };
}
