import { PagerScreen, useMicroVideos } from '#/features/shortVideo';
import { useParams } from '#/navigation';

/** The short video player as a screen; `onViewMicroVideoPlay` opens the same player as an overlay. */
export default function MicroVideoAnimatePlayScreen() {
  const list = useMicroVideos(useParams('MicroVideoAnimatePlay'));
  return <PagerScreen list={list} onReload={list.onRefresh} />;
}
