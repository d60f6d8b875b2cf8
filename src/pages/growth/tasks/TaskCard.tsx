import { View } from 'react-native';
import { LinearGradientItem } from '#/components';
import { progressOf } from './followUps';
import type { Task } from './tasks';
import { TaskRow } from './TaskRow';

interface TaskCardProps {
  title: string;
  subTitle?: string;
  tasks: readonly Task[];
  /** Progress counters of the tasks; undefined until loaded. */
  counters: Partial<Record<string, number>> | undefined;
  rewardOf?: (task: Task) => string | undefined;
}

export const TaskCard = ({ title, subTitle, tasks, counters, rewardOf }: TaskCardProps) => (
  <LinearGradientItem isLinear={false} isBgWhite title={title} subTitle={subTitle}>
    <View role="list">
      {tasks.map((task) => (
        <TaskRow
          key={task.name}
          task={task}
          progress={counters && progressOf(task, counters)}
          reward={rewardOf?.(task)}
        />
      ))}
    </View>
  </LinearGradientItem>
);
