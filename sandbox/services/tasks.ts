import { main } from '../service';

main('/UserHandler/TaskReward', ({ user }) => ({ Data: { DailyTaskReward: user.dailyTasks } }));
