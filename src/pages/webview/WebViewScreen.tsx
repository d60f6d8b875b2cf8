import { useState } from 'react';
import { PageView } from '#/components';
import { WebView } from '#/features/webPage';
import { useParams } from '#/navigation';

/** A fixed document, such as the terms of service. Later changes of the params are ignored. */
export default function WebViewScreen() {
  const [{ title, source }] = useState(useParams('WebViewScreen'));
  return (
    <PageView isWhite title={title}>
      <WebView source={source} />
    </PageView>
  );
}
