import { Text, View } from 'react-native';
import { icons } from '#/assets/icons';
import { Icon, Image, PressView } from '#/components';
import { cloudIcons } from '#/features/cloudFiles';
import type { CloudUploadFile } from '#/net/contract/cloud';
import { MiddleEllipsisText } from '#/platform/views/MiddleEllipsisText';
import { scalePx, scaleStyle } from '#/theme';
import { getFileSize } from '#/utils/figures/counts';
import { CloudProgressBar } from '../components/CloudProgressBar';
import { useCloudTabs } from '../tabs';

interface CloudTransmitItemProps {
  item: CloudUploadFile;
  /** The upload progress in percent: 0 for a pending file, undefined for a finished one. */
  progress?: number;
}

const progressText = ({ hasFailed }: CloudUploadFile, progress: number) => {
  if (hasFailed) return '上傳失敗，稍後自動重試';
  return progress ? `${progress}%` : '待上传';
};

export function CloudTransmitItem({ item, progress }: CloudTransmitItemProps) {
  const tabs = useCloudTabs();
  const isFinished = progress === undefined;
  return (
    <PressView disable={!isFinished} bounce={false} style={styles.row} onPress={() => tabs.navigate('CloudFiles')}>
      <FilePicture item={item} />
      <View style={styles.texts}>
        <MiddleEllipsisText style={styles.name}>{item.fileName}</MiddleEllipsisText>
        {!isFinished && <CloudProgressBar height={6} percent={progress} />}
        <View style={styles.facts}>
          <Text style={styles.fact}>{getFileSize(item.fileSize)}</Text>
          {!isFinished && <Text style={styles.fact}>{progressText(item, progress)}</Text>}
        </View>
      </View>
    </PressView>
  );
}

const drawings = {
  image: icons.image,
  video: icons['short-video'],
  audio: cloudIcons.audio,
  file: cloudIcons.file,
};

/** Photos show their uploaded thumbnail, because the picked file is deleted after the upload. */
const FilePicture = ({ item: { type, preview } }: { item: CloudUploadFile }) => (
  <View style={styles.picture}>
    <Icon name={drawings[type]} size={scalePx(52)} color="#8DA4C0" />
    {type === 'image' && preview && <Image src={preview} backgroundColor="transparent" style={styles.photo} />}
  </View>
);

const styles = scaleStyle({
  row: { flexDirection: 'row', alignItems: 'center', gap: 24, paddingHorizontal: 30, paddingVertical: 18 },
  picture: {
    width: 88,
    height: 88,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: '#F2F6FA',
    overflow: 'hidden',
  },
  photo: { position: 'absolute', width: 88, height: 88 },
  texts: { flex: 1, gap: 10 },
  name: { fontSize: 28, color: '#333' },
  facts: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between' },
  fact: { fontSize: 22, color: '#999' },
});
