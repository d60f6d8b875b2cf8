import { type ReactNode, useState } from 'react';
import { Text, View } from 'react-native';
import { PageView, statusOf, SubmitButton, TextInput, Toast } from '#/components';
import { buildConfig } from '#/config/buildConfig';
import { ImageUpload } from '#/features/upload';
import { useRequest } from '#/loading';
import { useParams, useStackNavigation } from '#/navigation';
import type { ReportType } from '#/net/contract/support';
import { getReportType } from '#/net/endpoints/support';
import { expectSuccess } from '#/net/returnCodes';
import { KeyboardAwareScrollView } from '#/platform/views/keyboardViews';
import { scaleStyle } from '#/theme';
import { Chips } from './components/Chips';
import { useReport } from './useReport';

interface SectionProps {
  title: string;
  isRequired?: boolean;
  error?: string | false;
  children: ReactNode;
}

const Section = ({ title, isRequired, error, children }: SectionProps) => (
  <View role="region" aria-label={title} style={styles.section}>
    <Text style={styles.title}>
      {isRequired && <Text style={styles.red}>* </Text>}
      {title}
    </Text>
    {children}
    {!!error && <Text style={[styles.error, styles.red]}>{error}</Text>}
  </View>
);

const MOST_CHARACTERS = 200;
const MOST_PICTURES = 15;

async function getReasons() {
  const { List = [] } = expectSuccess(await getReportType({ body: {} }));
  return List.filter(({ Kind, Describe }) => Kind !== undefined && Describe);
}

const kindOf = ({ Kind }: ReportType) => String(Kind);

export default function ReportContentScreen() {
  const navigation = useStackNavigation();
  const reasons = useRequest(getReasons);
  const handleGoToWebView = () =>
    navigation.push('webview', { source: { uri: `${buildConfig.H5_PREFIX_TT}/questions` } });
  return (
    <PageView
      isWhite
      statusObj={statusOf(reasons)}
      headerObj={{ rightComponent: { text: '常見問題', style: styles.link, onPress: handleGoToWebView } }}
    >
      {reasons.value && <ReportForm reasons={reasons.value} />}
    </PageView>
  );
}

function ReportForm({ reasons }: { reasons: ReportType[] }) {
  const report = useReport(useParams('reportContent').ID);
  const [kind, setKind] = useState<string>();
  const [reason, setReason] = useState<ReportType>();
  const [description, setDescription] = useState('');
  const [resources, setResources] = useState<string[]>();
  const [showsErrors, setShowsErrors] = useState(false);

  function changeKind(next: string) {
    setShowsErrors(false);
    setKind(next);
    if (next !== kind) setReason(undefined);
  }

  function handleSubmit() {
    setShowsErrors(true);
    if (reason) report.send({ reason, description, resources });
    else Toast.showError('請補充舉報信息');
  }

  return (
    <>
      <KeyboardAwareScrollView
        keyboardShouldPersistTaps="handled"
        style={styles.body}
        contentContainerStyle={styles.sections}
      >
        <Section isRequired title="選擇舉報理由" error={showsErrors && kind === undefined && '請選擇舉報理由'}>
          <Chips options={[...new Set(reasons.map(kindOf))]} labelOf={String} chosen={kind} onChoose={changeKind} />
        </Section>
        {kind !== undefined && (
          <Section isRequired title="選擇具體原因" error={showsErrors && !reason && '請選擇具體原因'}>
            <Chips
              // Remounts the chips for another kind, so that a late press on an old reason does not choose a new one.
              key={kind}
              options={reasons.filter((one) => kindOf(one) === kind)}
              labelOf={({ Describe }) => Describe}
              chosen={reason}
              onChoose={setReason}
            />
          </Section>
        )}
        <Section title="舉報描述">
          <TextInput
            multiline
            maxLength={MOST_CHARACTERS}
            placeholder="請描述妳遇到的問題"
            placeholderTextColor="#A6A9B0"
            style={styles.description}
            onChangeText={setDescription}
          />
          <Text style={styles.counter}>{`${description.length}/${MOST_CHARACTERS}`}</Text>
        </Section>
        <Section title="證明材料">
          <ImageUpload
            useCrop
            preview
            multiple
            complex={false}
            count={MOST_PICTURES}
            placeholderText="證明材料"
            style={styles.tile}
            getUploadedSource={setResources}
          />
        </Section>
      </KeyboardAwareScrollView>
      <SubmitButton text="提交" disable={!report.canSend} boxStyle={styles.button} onPress={handleSubmit} />
    </>
  );
}

const styles = scaleStyle({
  link: { fontSize: 28 },
  body: { flex: 1 },
  sections: { gap: 40, padding: 30 },
  description: {
    height: 200,
    padding: 24,
    borderRadius: 16,
    fontSize: 28,
    textAlignVertical: 'top',
    backgroundColor: '#F4F5F7',
  },
  counter: { marginTop: -8, textAlign: 'right', fontSize: 24, color: '$BlackL' },
  tile: { width: 217, height: 217 },
  button: { paddingHorizontal: 30 },
  section: { gap: 20 },
  title: { fontSize: 30, fontWeight: 'bold', color: '$BlackS' },
  error: { fontSize: 24 },
  red: { color: '#F94344' },
});
