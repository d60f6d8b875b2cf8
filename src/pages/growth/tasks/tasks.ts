import { box, circle, type IconDrawing } from '#/assets/drawing';
import type { IconProps } from '#/components';
import { classification } from '#/features/shortVideo';
import { noteLiveTask } from '#/features/tasks';
import { type RootParams, toNavigate } from '#/navigation';
import type { DailyTaskReward, FirstTaskReward } from '#/net/contract/tasks';
import { setShortVideoTabCategory } from '#/store/slices/mainReducer';
import { store } from '#/store/store';
import { themeMap } from '#/theme';
import { newsTabFlags } from '#/utils/app/newsTabFlags';
import { noteFollowTask } from './progress';

const head = circle(9.5, 8, 3.6);

const shoulders = 'M3 18.4c0-2.9 2.9-4.5 6.5-4.5s6.5 1.6 6.5 4.5c0 1.2-.8 2.1-2.1 2.1H5.1C3.8 20.5 3 19.6 3 18.4z';

const partner: IconDrawing = {
  line: `${head}${shoulders}M18 4.5l.9 1.9 2.1.3-1.5 1.4.4 2.1-1.9-1-1.9 1 .4-2.1L15 6.7l2.1-.3z`,
};

const follow: IconDrawing = { line: `${head}${shoulders}M18.5 6.5v5M16 9h5` };

const upload: IconDrawing = { line: `${box(3, 5, 18, 14, 3)}M12 15.5v-7M9 11.2l3-3 3 3` };

const gift: IconDrawing = {
  line: `${box(3.5, 8, 17, 4, 1.2)}M5 12v6.5a2 2 0 0 0 2 2h10a2 2 0 0 0 2-2V12M12 8v12.5M12 8C9 8 7 7 7 5.3A1.9 1.9 0 0 1 9 3.5c1.7 0 2.7 2 3 4.5.3-2.5 1.3-4.5 3-4.5a1.9 1.9 0 0 1 2 1.8C17 7 15 8 12 8z`,
};

const coin: IconDrawing = { line: `${circle(12, 12, 8.8)}M8.8 7.5 12 11.8l3.2-4.3M12 11.8v5M9 12.5h6M9 15h6` };

const live: IconDrawing = {
  line: `${circle(12, 12, 2.4)}M7.8 16.2a6 6 0 0 1 0-8.4M16.2 7.8a6 6 0 0 1 0 8.4M5 19a9.9 9.9 0 0 1 0-14M19 5a9.9 9.9 0 0 1 0 14`,
};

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
/** Passes nothing on, since a button calls it with the press event. */
const showShortVideos = () => showRecommendations();
const uploadVideo = () => toNavigate('HomeShortVideo', { isTaskUpload: true });
/** Opens the first video with its comments. */
const commentOnVideos = () => showRecommendations({ isTaskLikeOrComment: true });

/** Opens the recommended videos, since the last open tab may show lives, which cannot be liked or commented on. */
function showRecommendations(task?: RootParams['HomeShortVideo']) {
  store.dispatch(setShortVideoTabCategory(classification.recommendation));
  toNavigate('HomeShortVideo', task);
}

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
    // A failed check by `setLiveTaskStatus` has closed the task.
    noteLiveTask(today);
    toNavigate('HomeShortVideo', { isTaskLive: true });
  }
  function followUsers() {
    // A failed reload of the task screen has reset the count.
    noteFollowTask(today);
    showRecommendations({ isTaskFollow2Users: true });
  }
  return [
    { name: 'WatchLive', title: `观看直播${minutes}分钟`, icon: live, color: themeMap.$Primary, open: watchLive },
    { name: 'Attention', title: '关注2个用户', icon: follow, color: '#27AE60', open: followUsers },
    { ...comment, title: '评论2次视频', open: commentOnVideos },
    { ...like, title: '点赞2次视频', open: showShortVideos },
  ];
}
