import type { TaskFlags } from '#/pages/shortVideo/useTasks';
import type { TextKey } from '#/utils/i18n';

export type HomeTabParams = {
  HomeNews: undefined;
  HomeShortVideo: TaskFlags | undefined;
  HomeHall: undefined;
  HomeShop: undefined;
  HomeMy: undefined;
};

interface HomeTab {
  name: keyof HomeTabParams;
  label: TextKey;
  /** Name of the tab's icon; the selected tab shows its filled version. */
  icon: 'home' | 'short-video' | 'hall' | 'mall' | 'person';
}

export const tabs: HomeTab[] = [
  { name: 'HomeNews', label: 'home', icon: 'home' },
  { name: 'HomeShortVideo', label: 'shortVideo', icon: 'short-video' },
  { name: 'HomeHall', label: 'hall', icon: 'hall' },
  { name: 'HomeShop', label: 'huiYuanGou', icon: 'mall' },
  { name: 'HomeMy', label: 'woDe', icon: 'person' },
];
