import { PageView, statusOf } from '#/components';
import { useParams } from '#/navigation';
import { CreatorPage } from './creator/CreatorPage';
import { useCreator } from './creator/useCreator';

export default function SelfMediaScreen() {
  const creator = useCreator(useParams('SelfMedia')?.ID);
  if (!creator.value) return <PageView isWhite title="" statusObj={statusOf(creator)} />;
  return <CreatorPage key={creator.id} {...creator} {...creator.value} />;
}
