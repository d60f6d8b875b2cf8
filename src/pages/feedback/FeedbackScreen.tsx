import { useState } from 'react';
import { HeaderBarButton, PageView, RequiredField, SubmitButton, Toast } from '#/components';
import { useStackNavigation } from '#/navigation';
import { attempt } from '#/net/attempt';
import * as older from '#/net/endpoints/older/account';
import { getFeedbackList } from '#/net/endpoints/support';
import { withLookup } from '#/net/withLookup';
import { KeyboardAwareScrollView } from '#/platform/views/keyboardViews';
import { scaleStyle } from '#/theme';
import { i18n } from '#/utils/i18n';

export default function FeedbackScreen() {
  const navigation = useStackNavigation();
  const [contact, setContact] = useState('');
  const [content, setContent] = useState('');

  const handleGoFeedbackList = () => navigation.push('FeedbackList');

  async function handleSendFeedback() {
    if (!content) return void Toast.showWarn(i18n('feedbackContentWrong'));
    if (!contact) return void Toast.showWarn(i18n('feedbackContactWrong'));
    const Feedback = { Content: content, Phone: contact };
    async function look() {
      const { Feedbacks = [] } = await getFeedbackList({ body: { Offset: 1, Limit: 1 }, showError: false });
      return Feedbacks[0]?.Content === content;
    }
    const request = () => withLookup(() => older.createFeedback({ Feedback }), look);
    const done = await Toast.showLoadingWhile(() => attempt(request, '提交失敗，請稍後再試'));
    if (!done) return;
    navigation.goBack();
    Toast.showSuccess(i18n('success'));
  }

  return (
    <PageView
      isWhite
      headerObj={{ rightComponent: <HeaderBarButton text="我的反饋" onPress={handleGoFeedbackList} /> }}
    >
      <KeyboardAwareScrollView
        keyboardDismissMode="on-drag"
        keyboardShouldPersistTaps="handled"
        style={styles.body}
        contentContainerStyle={styles.fields}
      >
        <RequiredField
          label={i18n('contact')}
          placeholder={i18n('contactPlaceHolder')}
          autoCapitalize="none"
          keyboardType="email-address"
          onChangeText={setContact}
        />
        <RequiredField label="反饋內容" placeholder={i18n('feedbackPlaceHolder')} multiline onChangeText={setContent} />
      </KeyboardAwareScrollView>
      <SubmitButton text="提交" boxStyle={styles.button} onPress={handleSendFeedback} />
    </PageView>
  );
}

const styles = scaleStyle({ body: { flex: 1 }, fields: { padding: 30 }, button: { paddingHorizontal: 30 } });
