import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PageView, type PageViewProps } from '#/components';

/** The frame of a web page, which ends above the phone's own bar. */
export function WebPageView(props: PageViewProps) {
  const { bottom } = useSafeAreaInsets();
  return <PageView isWhite {...props} style={{ paddingBottom: bottom }} />;
}
