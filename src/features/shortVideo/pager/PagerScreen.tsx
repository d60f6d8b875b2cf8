import { useIsFocused } from '@react-navigation/native';
import { useStackNavigation } from '#/navigation';
import { FramedPager, type FramedPagerProps } from './FramedPager';

export function PagerScreen({
  onReload,
  ...pager
}: Pick<FramedPagerProps, 'list' | 'userId'> & { onReload?: () => void }) {
  const navigation = useStackNavigation();
  const header = { onGoBack: navigation.goBack, onGoSearch: () => navigation.navigate('ShortVideoSearch'), onReload };
  return <FramedPager {...pager} isInFront={useIsFocused()} header={header} />;
}
