import { useEffect, useEffectEvent } from 'react';
import { Alert } from '#/components';
import { beforeRestart } from '#/platform/lifecycle/restart';
import { useBeforeLoginEnds } from '#/store/logins';
import { useBackKey } from '#/utils/hooks/useBackKey';
import { useStackNavigation } from '#/navigation';

interface LeavingOptions {
  hasInput: boolean;
  /** Looks closer, where `hasInput` only tells that something was typed. */
  isChanged?: () => boolean;
  /** Keeps the input as a draft, and tells whether it could. */
  save: () => Promise<boolean>;
  /** The input is given up. */
  onDrop?: () => void;
  /** Stands before the question, for work that leaving would break off. */
  confirm?: (leave: () => void) => void;
}

/** The way out of an editor, by the header or the back key, which offers to keep the input as a draft. */
export function useLeavingEditor({
  hasInput,
  isChanged = () => hasInput,
  save,
  onDrop,
  confirm = (leave) => leave(),
}: LeavingOptions) {
  const navigation = useStackNavigation();
  // A swipe back would pass by the question.
  useEffect(() => navigation.setOptions({ gestureEnabled: !hasInput }), [navigation, hasInput]);
  useBeforeLoginEnds(() => isChanged() && void save());
  const saveInput = useEffectEvent(async () => isChanged() && save());
  useEffect(() => beforeRestart(() => saveInput()), []);

  function drop() {
    onDrop?.();
    navigation.goBack();
  }
  const leave = () => confirm(ask);
  function ask() {
    if (!isChanged()) return drop();
    Alert.alert('提示', '是否保存草稿?', [
      { text: '取消', style: 'cancel', onPress: drop },
      {
        text: '保存',
        async onPress() {
          if (await save()) navigation.goBack();
        },
      },
    ]);
  }
  useBackKey(() => {
    leave();
    return true;
  });
  return leave;
}
