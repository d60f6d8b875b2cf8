import { useIsFocused } from '@react-navigation/native';
import { ScrollView, Text, View } from 'react-native';
import { LinearGradientButton, LinearGradientItem, PageView, RControl, statusOf, statusUntil } from '#/components';
import { useScanner } from '#/features/invitation';
import { useHasSysConfig, useSysConfigValue } from '#/features/sysConfig';
import { DEFAULT_LIVE_MINUTES, noteLiveTask } from '#/features/tasks';
import { useHaveArrived, useRequest } from '#/loading';
import { useStackNavigation } from '#/navigation';
import { getTaskReward } from '#/net/endpoints/tasks';
import { getIntegrationStat } from '#/net/endpoints/wallet';
import { expectSuccess } from '#/net/returnCodes';
import { useUserInfo } from '#/store/selectors';
import { scaleStyle } from '#/theme';
import { parseObj } from '#/utils/text/json';
import { HIGHEST_LEVEL, levelName } from '../levels/levelName';
import { computingPower } from './figures';
import { PointsCard } from './PointsCard';
import { type Counters, noteFollowTask, progressOf } from './progress';
import { TaskRow } from './TaskRow';
import { dailyTasks, FIRST_TASKS, type Task } from './tasks';

interface TaskCardProps {
  title: string;
  subTitle?: string;
  tasks: readonly Task[];
  /** Progress counters of the tasks; undefined until loaded. */
  counters: Counters | undefined;
  rewardOf?: (task: Task) => string | undefined;
}

const TaskCard = ({ title, subTitle, tasks, counters, rewardOf }: TaskCardProps) => (
  <LinearGradientItem isLinear={false} isBgWhite title={title} subTitle={subTitle}>
    <View role="list">
      {tasks.map((task) => (
        <TaskRow
          key={task.name}
          task={task}
          progress={counters && progressOf(task.name, counters)}
          reward={rewardOf?.(task)}
        />
      ))}
    </View>
  </LinearGradientItem>
);

function LevelCard() {
  const navigation = useStackNavigation();
  const scan = useScanner();
  const { BeeLevel, RecommendInviteCode } = useUserInfo();
  return (
    <LinearGradientItem isLinear={false} isBgWhite>
      <View style={styles.row}>
        <Text style={styles.text}>
          當前等級 {'=>'} <Text style={styles.level}>{levelName(BeeLevel)}</Text>
        </Text>
        {RecommendInviteCode ? (
          <LinearGradientButton
            text={BeeLevel === HIGHEST_LEVEL ? '去查看' : '去升級'}
            onPress={() => navigation.navigate('userUpgrade')}
          />
        ) : (
          <LinearGradientButton text="綁定邀請碼" onPress={scan} />
        )}
      </View>
    </LinearGradientItem>
  );
}

async function getTaskRewards() {
  // Resets the follow count until the response arrives, because the old count may be another user's.
  noteFollowTask();
  const { Data } = expectSuccess(await getTaskReward({ body: {} }));
  noteFollowTask(Data?.DailyTaskReward);
  noteLiveTask(Data?.DailyTaskReward);
  return Data ?? {};
}

const getIntegration = async () => ({
  TotalIntegration: 0,
  RewardTotalIntegration: 0,
  ...expectSuccess(await getIntegrationStat({ body: {} })).Data,
});

/** The user's daily tasks. They are completed on other screens, so their counts are reloaded on every focus. */
export default function TaskScreen() {
  const isFocused = useIsFocused();
  const rewards = useRequest(getTaskRewards, { enabled: isFocused });
  const points = useRequest(getIntegration, { enabled: isFocused });
  const hasArrived = useHaveArrived([rewards, points]);
  const hasConfig = useHasSysConfig();
  const firstRewards = parseObj(useSysConfigValue('firstTaskRewardConfig'));
  const dailyReward = parseFloat(useSysConfigValue('dailyTaskRewardConfig') ?? '');
  const minutes = useSysConfigValue('watchLiveDuration') || DEFAULT_LIVE_MINUTES;

  function handleRefresh() {
    rewards.refresh();
    points.refresh();
  }

  const rewardText = (hundredths: unknown) => (hasConfig ? computingPower(hundredths) : undefined);
  const { FirstTaskReward, DailyTaskReward } = rewards.value ?? {};
  // Rewards that take too long do not hide the page: its tasks show no counts until they arrive.
  const failure = rewards.hasFailed && statusOf({ ...rewards, reload: handleRefresh });
  return (
    <PageView statusObj={statusUntil(hasArrived) || failure}>
      <ScrollView
        contentContainerStyle={styles.page}
        refreshControl={<RControl refreshing={false} onRefresh={handleRefresh} />}
      >
        <LevelCard />
        <PointsCard stat={points.value} />
        <TaskCard
          title="新手任務"
          tasks={FIRST_TASKS}
          counters={FirstTaskReward}
          rewardOf={({ name }) => rewardText(firstRewards[`${name}HashRate`])}
        />
        <TaskCard
          title="每日任務"
          subTitle={rewardText(dailyReward)}
          tasks={dailyTasks(minutes, DailyTaskReward)}
          counters={DailyTaskReward}
        />
      </ScrollView>
    </PageView>
  );
}

const styles = scaleStyle({
  page: { gap: 20, padding: 24 },
  row: { minHeight: 112, flexDirection: 'row', alignItems: 'center', gap: 20, padding: 24 },
  text: { flex: 1, fontSize: 28, lineHeight: 40, color: '$BlackM' },
  level: { fontSize: 32, fontWeight: 'bold', color: '$BlackS' },
});
