import { ModalShare, onShareImage, PosterPage } from '#/features/sharing';
import { useRequest } from '#/loading';
import { useParams } from '#/navigation';
import { getLivePlayerInfo } from '#/net/endpoints/live';
import { Poster } from './poster/Poster';

/** Shows the app's share sheet, then the system's, whichever app was chosen in the first. */
async function handleShareImage(url: string) {
  await ModalShare.show();
  await onShareImage({ url });
}

export default function LiveShareScreen() {
  const id = useParams('liveShare')?.id ?? '';
  const room = useRequest(() => getLivePlayerInfo({ params: { id } }), { key: id, enabled: !!id });
  return (
    <PosterPage subject={id ? room : undefined} onShare={handleShareImage}>
      {room.value && <Poster room={room.value} />}
    </PosterPage>
  );
}
