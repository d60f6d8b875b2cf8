import { PagerScreen, useMicroVideos } from '#/features/shortVideo';
import { useParams } from '#/utils/navigation';

/** The player that lists open as an overlay, as a screen of its own. */
export default function MicroVideoAnimatePlayScreen() {
  const list = useMicroVideos(useParams('MicroVideoAnimatePlay'));
  return <PagerScreen list={list} onReload={list.onRefresh} />;
}
