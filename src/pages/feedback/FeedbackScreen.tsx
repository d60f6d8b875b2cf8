import { useState } from 'react';
import { HeaderBarButton, PageView, RequiredField, SubmitButton } from '#/components';
import * as older from '#/net/endpoints/older/account';
import { ignoreError } from '#/platform/ignoreError';
import { KeyboardAwareScrollView } from '#/platform/views/keyboardViews';
import { i18n } from '#/utils/i18n';
import { useStackNavigation } from '#/utils/navigation';
import { scaleStyle } from '#/utils/theme';
import { showToast } from '#/utils/toasts';

export default function FeedbackScreen() {
  const navigation = useStackNavigation();
  const [contact, setContact] = useState('');
  const [content, setContent] = useState('');

  const handleGoFeedbackList = () => navigation.push('FeedbackList');

  async function handleSendFeedback() {
    if (!content) return showToast(i18n('feedbackContentWrong'));
    if (!contact) return showToast(i18n('feedbackContactWrong'));
    const { Code } = await older.createFeedback({ Feedback: { Content: content, Phone: contact } });
    if (Code !== 1000) return showToast(i18n('paramsWrong'));
    navigation.goBack();
    showToast(i18n('success'));
  }

  return (
    <PageView
      isWhite
      headerObj={{
        centerComponent: { text: i18n('feedback') },
        rightComponent: <HeaderBarButton text="我的反饋" onPress={handleGoFeedbackList} />,
      }}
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
      {/* Without a connection the form keeps what was typed. */}
      <SubmitButton text="提交" boxStyle={styles.button} onPress={() => handleSendFeedback().catch(ignoreError)} />
    </PageView>
  );
}

const styles = scaleStyle({ body: { flex: 1 }, fields: { padding: 30 }, button: { paddingHorizontal: 30 } });
