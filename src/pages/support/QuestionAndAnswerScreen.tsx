import { PageView } from '#/components';
import { buildConfig } from '#/config/buildConfig';
import { WebView } from '#/features/webPage';

/** The questions page of the shop's web site. The report form opens the one of the main service. */
export default function QuestionAndAnswerScreen() {
  return (
    <PageView isWhite>
      <WebView source={{ uri: `${buildConfig.H5_PREFIX}/questions` }} />
    </PageView>
  );
}
