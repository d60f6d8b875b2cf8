import { PageView } from '#/components';
import { buildConfig } from '#/config/buildConfig';
import { WebView } from '#/features/webPage';

export default function QuestionAndAnswerScreen() {
  return (
    <PageView isWhite>
      <WebView source={{ uri: `${buildConfig.H5_PREFIX}/questions` }} />
    </PageView>
  );
}
