import { useParams } from '#/navigation';
import { Browser } from './components/Browser';

/** A page on which something is paid; the opener tells the outcome from the addresses that it reaches. */
export default function WebViewPayScreen() {
  const { source, callback } = useParams('webviewPay');
  return <Browser source={source} onAddress={callback} onClose={() => callback?.()} />;
}
