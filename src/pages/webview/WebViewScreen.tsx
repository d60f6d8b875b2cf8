import { useState } from 'react';
import { WebView } from '#/features/webPage';
import { useParams } from '#/utils/navigation';
import { WebPageView } from './components/WebPageView';

/** A fixed document, such as the terms of service. It stays as it was opened. */
export default function WebViewScreen() {
  const [{ title, source }] = useState(useParams('WebViewScreen'));
  return (
    <WebPageView headerObj={{ centerComponent: { text: title } }}>
      <WebView source={source} />
    </WebPageView>
  );
}
