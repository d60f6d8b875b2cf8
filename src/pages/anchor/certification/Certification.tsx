import { useState } from 'react';
import { Text, View } from 'react-native';
import { Button, Toast } from '#/components';
import { useTencentCos } from '#/features/upload';
import { attempt } from '#/net/attempt';
import { getLiveAuthentication, postLiveAuthentication, putLiveAuthentication } from '#/net/endpoints/live';
import { asSuccess, withLookup } from '#/net/withLookup';
import { KeyboardAwareScrollView } from '#/platform/views/keyboardViews';
import { scaleStyle } from '#/theme';
import hand from '../assets/hand.svg';
import negative from '../assets/negative.svg';
import positive from '../assets/positive.svg';
import { type Application, applicationOf, type CertificationInfo, faultOf, STATUS, toBody } from './application';
import { BornRow, GenderView, TextRow } from './FormRows';
import { IdentityBox, IdentityBoxPrompt } from './IdentityBox';

interface CertificationProps {
  certificationInfo: CertificationInfo;
  /** Reloads the certification after the application was sent. */
  onRefresh: () => Promise<unknown>;
}

/** The certification form; after a refusal it is filled with the refused application. */
export function Certification({ certificationInfo, onRefresh }: CertificationProps) {
  const { upload } = useTencentCos();
  const [application, setApplication] = useState(() => applicationOf(certificationInfo));
  const [uploading, setUploading] = useState<Partial<Record<keyof Application, boolean>>>({});

  const field = <Name extends keyof Application>(name: Name) => ({
    value: application[name],
    onChange: (value: Application[Name]) => setApplication((newest) => ({ ...newest, [name]: value })),
  });

  const photo = (name: 'positiveImage' | 'negativeImage' | 'handIDCardImage') => ({
    ...field(name),
    upload,
    isUploading: uploading[name],
    onUploading: (isUploading: boolean) => setUploading((newest) => ({ ...newest, [name]: isUploading })),
  });

  async function submit() {
    if (Object.values(uploading).includes(true)) return void Toast.showInfo('照片上傳中，請稍候');
    const fault = faultOf(application);
    if (fault) return void Toast.showError(fault);
    const send = certificationInfo.status === STATUS.refused ? putLiveAuthentication : postLiveAuthentication;
    const look = async () => (await getLiveAuthentication())?.status === STATUS.underReview;
    async function submission() {
      await withLookup(() => send({ body: toBody(application) }).then(asSuccess), look);
      await onRefresh();
    }
    const done = await Toast.showLoadingWhile(() => attempt(submission, '提交失敗，請稍後再試'));
    if (done) Toast.showSuccess('認證申請已提交');
  }

  return (
    <KeyboardAwareScrollView keyboardShouldPersistTaps="handled">
      <Title text="基本資料" />
      <TextRow label="昵稱" {...field('name')} />
      <GenderView {...field('sex')} />

      <Title text="認證信息" />
      <TextRow label="真實姓名" {...field('actualName')} />
      <TextRow label="身份證號" {...field('identity')} />
      <BornRow {...field('born')} />

      <Title text="身份認證" />
      <View style={styles.photos}>
        <IdentityBox label="身份證正面照" imageSource={positive} {...photo('positiveImage')} />
        <IdentityBox label="身份證反面照" imageSource={negative} {...photo('negativeImage')} />
        <IdentityBox label="手持身份證照片" imageSource={hand} {...photo('handIDCardImage')} />
        <View style={styles.prompts}>
          <IdentityBoxPrompt label="證件未過期" />
          <IdentityBoxPrompt label="信息清晰可見" />
          <IdentityBoxPrompt label="露出四格邊角，避免反光" />
        </View>
      </View>

      <Button title="確定" style={styles.button} onPress={submit} />
    </KeyboardAwareScrollView>
  );
}

const Title = ({ text }: { text: string }) => (
  <Text accessibilityRole="header" style={styles.title}>
    {text}
  </Text>
);

const styles = scaleStyle({
  title: { margin: 30, fontSize: 30, fontWeight: 'bold', color: '$BlackS' },
  photos: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: 70,
    marginTop: 30,
    marginHorizontal: 30,
  },
  prompts: { width: 336, paddingTop: 25, paddingLeft: 20 },
  button: { marginTop: 70, marginBottom: 60, marginHorizontal: 30, borderRadius: 10 },
});
