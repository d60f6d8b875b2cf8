import type { IconProps } from '#/components';
import type { DailyTaskReward, FirstTaskReward } from '#/net/contract/tasks';
import { newsTabFlags } from '#/utils/app/newsTabFlags';
import { toNavigate } from '#/navigation';
import { themeMap } from '#/theme';
import { noteFollowTask, noteLiveTask } from './followUps';
import { coin, follow, gift, live, partner, upload } from './icons';

export interface Task {
  /** The task's name in the service's counters. */
  name: string;
  title: string;
  icon: IconProps['name'];
  color: string;
  /** Opens the screen where the task can be done. */
  open: () => void;
}

const comment = { name: 'Comment', icon: 'chat', color: '#2FA8E1' } as const;
const like = { name: 'Like', icon: 'thumb-up', color: '#F2994A' } as const;
const becomePartner = () => toNavigate('userUpgrade');
const buyCoins = () => toNavigate('purchaseHoney', { isTaskRecharge: true });
const showShortVideos = () => toNavigate('HomeShortVideo');
const uploadVideo = () => toNavigate('HomeShortVideo', { isTaskUpload: true });
const commentOnVideos = () => toNavigate('HomeShortVideo', { isTaskLikeOrComment: true });

function showLives() {
  newsTabFlags.VendoraMoreLive = true;
  toNavigate('HomeNews');
}

export const FIRST_TASKS: (Task & { name: keyof FirstTaskReward })[] = [
  { name: 'BecomeBee', title: '成为合伙人', icon: partner, color: '#C78B3C', open: becomePartner },
  { ...comment, title: '首次评论视频', open: showShortVideos },
  { ...like, title: '首次点赞视频', open: showShortVideos },
  { name: 'UploadVideo', title: '首次上传视频', icon: upload, color: '#7B61D9', open: uploadVideo },
  { name: 'GiveVideo', title: '首次打赏直播', icon: gift, color: themeMap.$Primary, open: showLives },
  { name: 'Recharge', title: '首次充值', icon: coin, color: '#E0A100', open: buyCoins },
];

/** The daily tasks. `minutes` is the watching time that the live task requires; `today` holds the counters. */
export function dailyTasks(minutes: string | number, today?: DailyTaskReward): Task[] {
  function watchLive() {
    noteLiveTask(today);
    toNavigate('HomeShortVideo', { isTaskLive: true });
  }
  function followUsers() {
    noteFollowTask(today);
    toNavigate('HomeShortVideo', { isTaskFollow2Users: true });
  }
  return [
    { name: 'WatchLive', title: `观看直播${minutes}分钟`, icon: live, color: themeMap.$Primary, open: watchLive },
    { name: 'Attention', title: '关注2个用户', icon: follow, color: '#27AE60', open: followUsers },
    { ...comment, title: '评论2次视频', open: commentOnVideos },
    { ...like, title: '点赞2次视频', open: showShortVideos },
  ];
}
