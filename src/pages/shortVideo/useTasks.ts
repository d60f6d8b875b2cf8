import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { Alert } from '#/components';
import type { ItemTasks } from '#/features/shortVideo';
import { countTaskFollow } from '#/features/tasks';
import { toNavigate } from '#/navigation';
import { useDelayed } from '#/utils/hooks/hooks';

/** The tab's params, which name the daily task that the user wants to do here. */
export interface TaskFlags {
  isTaskUpload?: boolean;
  isTaskLive?: boolean;
  isTaskFollow2Users?: boolean;
  isTaskLikeOrComment?: boolean;
}

/** Milliseconds until the tab starts a task, so that the user sees the screen first. */
const TASK_DELAY = 1000;

/** Starts the daily task that the user wants to do here. Returns the callbacks and the delay for the feeds. */
export function useTasks(isFocused: boolean, actions: { publish: () => void; showLives: () => void }): ItemTasks {
  const navigation = useNavigation<{ setParams: (flags: TaskFlags) => void }>();
  const { isTaskUpload, isTaskLive, isTaskFollow2Users, isTaskLikeOrComment }: TaskFlags = useRoute().params ?? {};

  useDelayed(!!isTaskUpload, TASK_DELAY, actions.publish);
  useDelayed(!!isTaskLive, TASK_DELAY, actions.showLives);

  // The comment task is not dropped here: it ends when the comments have been shown.
  const dropTasks = useEffectEvent(() => {
    if (!isTaskUpload && !isTaskLive && !isTaskFollow2Users) return;
    navigation.setParams({ isTaskUpload: false, isTaskLive: false, isTaskFollow2Users: false });
  });
  useEffect(() => {
    if (!isFocused) dropTasks();
  }, [isFocused]);

  function onFollowed() {
    if (!isTaskFollow2Users || !countTaskFollow()) return;
    navigation.setParams({ isTaskFollow2Users: false });
    Alert.alert('溫馨提示', '今日已完成关注2个用户任务', [
      { text: '知道了', style: 'cancel' },
      { text: '查看任務', onPress: () => toNavigate('task') },
    ]);
  }

  return {
    onFollowed,
    commentsDelay: isTaskLikeOrComment ? TASK_DELAY : undefined,
    onCommentsShown: () => isTaskLikeOrComment && navigation.setParams({ isTaskLikeOrComment: false }),
  };
}
