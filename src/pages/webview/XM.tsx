import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { PageView, Toast, useLocked } from '#/components';
import { buildConfig } from '#/config/buildConfig';
import { handlePay, whileBooked } from '#/features/payment';
import { handleShare, ModalShare } from '#/features/sharing';
import { WebViewCore, type WebViewCoreHandle } from '#/features/webPage';
import { useParams, useStackNavigation } from '#/navigation';
import { postBoxInfo } from '#/net/endpoints/tasks';
import { reportError } from '#/platform/reportError';
import { onWeChatResponse, type WeChatResponse } from '#/platform/vendors/wechat';
import type { PageState } from '#/platform/views/WebView';
import { BOOKING_TIME } from '#/store/deeds';
import { store } from '#/store/store';
import { useBackKey } from '#/utils/hooks/useBackKey';
import { type PaymentWay, WECHAT } from '#/utils/paymentWays';
import { Capsule } from './components/Capsule';
import { showPageMenu } from './showPageMenu';

interface BoxPage {
  tellPage: () => void;
  /** Reloads the page after an unknown or cancelled payment, so that it asks the service whether that succeeded. */
  reload: () => void;
}

/** Pays for blind boxes and tells the web page when a payment is registered. */
function useBoxPay({ tellPage, reload }: BoxPage) {
  const navigation = useStackNavigation();
  const onPayResult = () => whileBooked(BOOKING_TIME, tellPage);

  // For successes that WeChat reports after the app has given up the payment. The usual ones reach the page twice.
  const onResponse = useEffectEvent(({ errCode }: WeChatResponse) => {
    // Ignores payments made on other screens.
    if (errCode === 0 && navigation.isFocused()) void onPayResult();
  });
  useEffect(() => onWeChatResponse((response) => onResponse(response)), []);

  // Locked, because the web page can be tapped through the loading overlay, which would create a second order.
  return useLocked(async (payload: unknown) => {
    const { BoxesId = 0, channel } = payload as { BoxesId?: number; channel?: string };
    const way = channel === 'wxpay' ? WECHAT : (channel as PaymentWay);
    const { status, earlier } = await handlePay(way, { BoxesId, Kind: 3 }, { reload });
    if (status === 'paid' && (await onPayResult())) Toast.showSuccess(earlier ?? '支付成功');
  });
}

/** The user's data that is passed to the company's own web pages. */
function readPageUser() {
  const { omuReducer, userReducer, authReducer } = store.getState();
  return {
    ttID: omuReducer.userInfo.ID,
    name: omuReducer.userInfo.NickName,
    avatarUrl: userReducer.userData && userReducer.userData.avatarUrl,
    token: authReducer.tokenObj && authReducer.tokenObj.Token,
  };
}

/** Shares the blind boxes. The page can limit the offered ways to share. */
async function handleBoxShare(payload: unknown) {
  const { platform } = payload as { platform?: unknown };
  const select = await ModalShare.show(Array.isArray(platform) ? platform : undefined).catch(reportError);
  if (!select) return;
  // Registers the user as a sharer. Sharing continues even if this fails.
  postBoxInfo({ body: {}, showError: false }).catch(reportError);
  handleShare({
    select,
    title: '盲盒交友',
    description: '有趣的交友玩法，快來認識更多的朋友吧~',
    webpageUrl: `${buildConfig.H5_PREFIX_TT}/blindbox/home`,
    thumbImageUrl: `${buildConfig.OSS_PREFIX}/kestro-logo/box.png`,
  });
}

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
