import { useRef, useState } from 'react';
import { PageView } from '#/components';
import { WebView } from '#/features/webPage';
import { useStackNavigation } from '#/navigation';
import type { PageState, WebViewHandle } from '#/platform/views/WebView';
import { useBackKey } from '#/utils/hooks/useBackKey';
import { showPageMenu } from '../showPageMenu';
import { Capsule } from './Capsule';

interface BrowserProps {
  source: { uri: string };
  canPay?: boolean;
  onAddress?: (address: string) => void;
  /** Called when the user closes the browser with its button. */
  onClose?: () => void;
}

/** A browser for any web page, with the page's title in the header. */
export function Browser({ source, canPay, onAddress, onClose }: BrowserProps) {
  const navigation = useStackNavigation();
  const view = useRef<WebViewHandle>(null);
  const [page, setPage] = useState<PageState>({ url: source.uri, title: '', canGoBack: false });

  useBackKey(() => {
    if (page.canGoBack) view.current?.goBack();
    return page.canGoBack;
  });

  function onNavigationStateChange(state: PageState) {
    setPage(state);
    onAddress?.(state.url);
  }

  function goClose() {
    onClose?.();
    navigation.goBack();
  }

  return (
    <PageView
      isWhite
      title={page.title}
      headerObj={{
        rightComponent: (
          <Capsule
            handleMore={() => showPageMenu(['copylink', 'refresh'], page.url, () => view.current?.reload())}
            goClose={goClose}
          />
        ),
      }}
    >
      <WebView ref={view} source={source} canPay={canPay} onNavigationStateChange={onNavigationStateChange} />
    </PageView>
  );
}
