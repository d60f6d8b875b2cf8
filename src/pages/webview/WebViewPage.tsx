import { useParams } from '#/navigation';
import { Browser } from './components/Browser';

export default function WebViewPage() {
  return <Browser source={useParams('webview').source} />;
}
