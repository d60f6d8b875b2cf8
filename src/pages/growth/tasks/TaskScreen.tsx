import { useIsFocused } from '@react-navigation/native';
import { ScrollView } from 'react-native';
import { PageView, RControl, statusOf, statusUntil } from '#/components';
import { useHasSysConfig, useSysConfigValue } from '#/features/sysConfig';
import { getTaskReward } from '#/net/endpoints/tasks';
import { getIntegrationStat } from '#/net/endpoints/wallet';
import { expectSuccess } from '#/net/returnCodes';
import { useHaveArrived, useRequest } from '#/loading';
import { parseObj } from '#/utils/text/json';
import { scaleStyle } from '#/theme';
import { computingPower } from './figures';
import { noteFollowTask, noteLiveTask } from './followUps';
import { LevelCard } from './LevelCard';
import { PointsCard } from './PointsCard';
import { TaskCard } from './TaskCard';
import { dailyTasks, FIRST_TASKS } from './tasks';

async function getTaskRewards() {
  // Follows count from the beginning while there is no answer, not from where another user stood.
  noteFollowTask();
  const { Data } = expectSuccess(await getTaskReward({ body: {} }));
  noteFollowTask(Data?.DailyTaskReward);
  noteLiveTask(Data?.DailyTaskReward);
  return Data ?? {};
}

const getIntegration = async () => ({
  ...{ TotalIntegration: 0, RewardTotalIntegration: 0 },
  ...expectSuccess(await getIntegrationStat({ body: {} })).Data,
});

/** The user's daily tasks. They are completed on other screens, so their counts are reloaded on every focus. */
export default function TaskScreen() {
  const enabled = useIsFocused();
  const rewards = useRequest(getTaskRewards, { enabled });
  const points = useRequest(getIntegration, { enabled });
  const hasArrived = useHaveArrived([rewards, points]);
  const knowsRewards = useHasSysConfig();
  const firstRewards = parseObj(useSysConfigValue('firstTaskRewardConfig'));
  const dailyReward = useSysConfigValue('dailyTaskRewardConfig') ?? '';
  const minutes = useSysConfigValue('watchLiveDuration') || 3;

  function handleRefresh() {
    rewards.reload();
    points.reload();
  }

  const rewardText = (hundredths: unknown) => (knowsRewards ? computingPower(hundredths) : undefined);
  const { FirstTaskReward, DailyTaskReward } = rewards.value ?? {};
  return (
    <PageView
      statusObj={statusUntil(hasArrived) || (rewards.hasFailed && statusOf({ ...rewards, reload: handleRefresh }))}
    >
      <ScrollView
        contentContainerStyle={styles.page}
        refreshControl={<RControl refreshing={false} onRefresh={handleRefresh} />}
      >
        <LevelCard />
        <PointsCard airdropped={points.value?.TotalIntegration} rewarded={points.value?.RewardTotalIntegration} />
        <TaskCard
          title="新手任務"
          tasks={FIRST_TASKS}
          counters={FirstTaskReward}
          rewardOf={({ name }) => rewardText(firstRewards[`${name}HashRate`])}
        />
        <TaskCard
          title="每日任務"
          subTitle={rewardText(parseFloat(dailyReward))}
          tasks={dailyTasks(minutes, DailyTaskReward)}
          counters={DailyTaskReward}
        />
      </ScrollView>
    </PageView>
  );
}

const styles = scaleStyle({ page: { gap: 20, padding: 24 } });
