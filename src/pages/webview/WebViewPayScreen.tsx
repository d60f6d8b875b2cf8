import { useParams } from '#/navigation';
import { Browser } from './components/Browser';

/** A page on which something is paid; the opener tells the outcome from the addresses that it reaches. */
export default function WebViewPayScreen() {
  const { source, callback } = useParams('webviewPay');
  // A web page that opens this screen can pass it an address, but no function.
  const isOwnPurchase = typeof callback === 'function';
  return <Browser source={source} canPay={isOwnPurchase} onAddress={callback} onClose={() => callback?.()} />;
}
