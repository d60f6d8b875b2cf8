import { Text, View } from 'react-native';
import { Button, Image } from '#/components';
import { scaleStyle } from '#/theme';
import { parseObj } from '#/utils/text/json';
import error from '../assets/error.svg';
import card from '../assets/notCertifi.svg';
import review from '../assets/review.svg';
import { type CertificationInfo, STATUS } from './application';

const PROMISE = '完成主播認證後即可輕松開播';

function pageOf({ status = STATUS.neverApplied, extra }: CertificationInfo) {
  switch (status) {
    case STATUS.underReview:
      return { picture: review, size: styles.review, title: '申請成功,正在為您審核認證中', text: PROMISE };
    case STATUS.certified:
      return { title: '認證成功' };
    case STATUS.refused: {
      const text = String(parseObj(extra, 'refuseReason') || '信息有誤');
      return { picture: error, size: styles.error, title: '妳的認證信息未通過', text, button: '重新認證' };
    }
    case STATUS.neverApplied:
      return { title: '對不起,您暫無發起直播的權利', text: PROMISE, button: '去認證' };
    default:
      return {};
  }
}

interface CertificationStatusProps {
  certificationInfo: CertificationInfo;
  onApply: () => void;
}

export function CertificationStatus({ certificationInfo, onApply }: CertificationStatusProps) {
  const { picture = card, size = styles.card, title, text, button } = pageOf(certificationInfo);
  return (
    <View style={styles.page}>
      <Image src={picture} resizeMode="contain" style={size} />
      {!!title && <Text style={styles.title}>{title}</Text>}
      {!!text && <Text style={styles.text}>{text}</Text>}
      {!!button && <Button title={button} style={styles.button} onPress={onApply} />}
    </View>
  );
}

const styles = scaleStyle({
  page: { alignItems: 'center', paddingTop: 200, paddingHorizontal: 30 },
  review: { width: 223, height: 216 },
  card: { width: 223, height: 160 },
  error: { width: 190, height: 186 },
  title: { marginTop: 68, fontSize: 36, fontWeight: '$Medium', textAlign: 'center', color: '$BlackS' },
  text: { marginTop: 20, fontSize: 28, fontWeight: '$Medium', textAlign: 'center', color: '$BlackL' },
  button: { width: 690, marginTop: 74, borderRadius: 10 },
});
