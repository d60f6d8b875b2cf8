import { useRef, useState } from 'react';
import { PageView } from '#/components';
import { WebViewCore, type WebViewCoreHandle } from '#/features/webPage';
import { buildConfig } from '#/config/buildConfig';
import type { PageState } from '#/platform/views/WebView';
import { useStackNavigation, useParams } from '#/navigation';
import { useBackKey } from '#/utils/hooks/useBackKey';
import { Capsule } from './components/Capsule';
import { handleBoxShare } from './handleBoxShare';
import { readPageUser } from './readPageUser';
import { showPageMenu } from './showPageMenu';
import { useBoxPay } from './useBoxPay';

/** The company's own web games, which can access the user's account, payments and sharing. */
export default function XM() {
  const navigation = useStackNavigation();
  const { source = { uri: buildConfig.XM_PREFIX } } = useParams('webviewXM') ?? {};
  const web = useRef<WebViewCoreHandle>(null);
  const [page, setPage] = useState<PageState>({ url: source.uri, title: '', canGoBack: false });
  const handleBoxPay = useBoxPay({
    tellPage: () => web.current?.payCallBack(JSON.stringify({ code: 'success' })),
    reload: () => web.current?.reload(),
  });

  const goBack = () => web.current?.goBack();
  useBackKey(() => {
    goBack();
    return true;
  });

  function onPageReady() {
    const user = readPageUser();
    if (user.token) web.current?.postToken(JSON.stringify(user));
    // Clears the page's own storage, which would otherwise keep the previous login.
    else web.current?.clearStorage({});
  }

  return (
    <PageView
      isWhite
      onBack={goBack}
      title={page.title}
      headerObj={{
        rightComponent: (
          <Capsule
            handleMore={() => showPageMenu(['refresh', 'copylink'], page.url, () => web.current?.reload())}
            goClose={navigation.goBack}
          />
        ),
      }}
    >
      <WebViewCore
        ref={web}
        source={source}
        onPageReady={onPageReady}
        onPay={handleBoxPay}
        onShare={handleBoxShare}
        onNavigationStateChange={setPage}
      />
    </PageView>
  );
}
