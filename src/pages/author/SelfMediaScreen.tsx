import { PageView, statusOf } from '#/components';
import { useParams } from '#/utils/navigation';
import { CreatorPage } from './creator/CreatorPage';
import { useCreator } from './creator/useCreator';

export default function SelfMediaScreen() {
  const { ID = 0 } = useParams('SelfMedia') ?? {};
  const creator = useCreator(ID);
  if (!creator.value) return <PageView isWhite title="" statusObj={statusOf(creator)} />;
  return <CreatorPage key={ID} id={ID} {...creator} {...creator.value} />;
}
