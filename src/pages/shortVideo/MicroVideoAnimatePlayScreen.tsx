import { PagerScreen, useMicroVideos } from '#/features/shortVideo';
import { useParams } from '#/navigation';

/** The same player as the overlay of `onViewMicroVideoPlay`, as a screen. */
export default function MicroVideoAnimatePlayScreen() {
  const list = useMicroVideos(useParams('MicroVideoAnimatePlay'));
  return <PagerScreen list={list} onReload={list.onRefresh} />;
}
