import { useParams } from '#/navigation';
import { Browser } from './components/Browser';

/** A payment page. The previous screen recognises the result by the addresses that the page opens. */
export default function WebViewPayScreen() {
  const { source, callback } = useParams('webviewPay');
  // Without a `callback`, the screen was opened by a web page, which may not start payments.
  const isOwnPurchase = typeof callback === 'function';
  return <Browser source={source} canPay={isOwnPurchase} onAddress={callback} onClose={() => callback?.()} />;
}
