import { PageView } from '#/components';
import { buildConfig } from '#/config/buildConfig';
import { WebView } from '#/features/webPage';

export default function QuestionAndAnswerScreen() {
  return (
    <PageView isWhite title="常見問題">
      <WebView source={{ uri: `${buildConfig.H5_PREFIX}/questions` }} />
    </PageView>
  );
}
