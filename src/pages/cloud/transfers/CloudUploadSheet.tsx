import { Text, View } from 'react-native';
import { icons } from '#/assets/icons';
import { Icon, PressView } from '#/components';
import { cloudIcons, CloudSheet, RadioChoiceGroup, type SheetProps } from '#/features/cloudFiles';
import type { PickedFile } from '#/features/cloudUpload';
import { useTencentCos } from '#/features/upload';
import { device } from '#/platform/device/device';
import { scalePx, scaleStyle } from '#/theme';
import { ImageUploadCid } from './ImageUploadCid';

const periods = [180, 360, 720].map((value) => ({ value, label: `保存${value}天` }));
const protections = [
  { value: 1, label: '私密不可分享' },
  { value: 2, label: '可分享' },
] as const;

/** The default storage period and encryption of an upload. */
export const DEFAULTS = { saveDay: 180, encodeType: 1 } as const;

const kinds = [
  { type: 'video', label: '上傳視頻', icon: icons['short-video'], color: '#3D7BFF' },
  { type: 'image', label: '上傳圖片', icon: icons.image, color: '#FF8A3D' },
  { type: 'audio', label: '上傳音頻', icon: cloudIcons.audio, color: '#7C66F5' },
  { type: 'file', label: '上傳文檔', icon: cloudIcons.file, color: '#2FB98F' },
] as const;

/** On iPhones only videos and photos can be picked. */
const offered = device.os === 'ios' ? kinds.filter(({ type }) => type === 'video' || type === 'image') : kinds;

interface CloudUploadSheetProps extends SheetProps {
  onSource: (files: PickedFile[]) => void;
  onSaveDay: (days: number) => void;
  onEncodeType: (encodeType: 1 | 2) => void;
  onCreate: () => void;
}

/** The upload sheet: asks for the storage options and then for the files, or creates a folder. */
export const CloudUploadSheet = ({ isVisible, ...rest }: CloudUploadSheetProps) => (
  <CloudSheet title="上傳文件" isVisible={isVisible} onClose={rest.onClose}>
    <Choices {...rest} />
  </CloudSheet>
);

function Choices({ onClose, onSource, onSaveDay, onEncodeType, onCreate }: Omit<CloudUploadSheetProps, 'isVisible'>) {
  // Renews the upload credentials whenever the sheet opens.
  useTencentCos();
  function handleOnUploadedSource(files: PickedFile[]) {
    onClose();
    onSource(files);
  }
  return (
    <View style={styles.content}>
      <RadioChoiceGroup data={periods} value={DEFAULTS.saveDay} onChange={({ value }) => onSaveDay(value)} />
      <RadioChoiceGroup data={protections} value={DEFAULTS.encodeType} onChange={({ value }) => onEncodeType(value)} />
      <View style={styles.kinds}>
        {offered.map(({ type, label, icon, color }) => (
          <ImageUploadCid
            key={type}
            type={type}
            style={styles.kind}
            onUploadedSource={handleOnUploadedSource}
            onError={onClose}
          >
            <View style={[styles.circle, { backgroundColor: color }]}>
              <Icon name={icon} size={scalePx(48)} color="#fff" />
            </View>
            <Text style={styles.label}>{label}</Text>
          </ImageUploadCid>
        ))}
      </View>
      <View style={styles.divider}>
        <View style={styles.line} />
        <Text style={styles.caption}>新建文件夾</Text>
        <View style={styles.line} />
      </View>
      <PressView style={styles.kind} onPress={onCreate}>
        <View style={[styles.circle, styles.folder]}>
          <Icon name={cloudIcons.folder} size={scalePx(48)} color="#fff" />
        </View>
        <Text style={styles.label}>新建文件夾</Text>
      </PressView>
    </View>
  );
}

const styles = scaleStyle({
  content: { gap: 36, paddingHorizontal: 30, paddingTop: 12, paddingBottom: 40 },
  kinds: { flexDirection: 'row' },
  kind: { width: '25%', alignItems: 'center', gap: 14 },
  circle: { width: 96, height: 96, alignItems: 'center', justifyContent: 'center', borderRadius: 48 },
  folder: { backgroundColor: '#FFC44D' },
  label: { fontSize: 24, color: '#333' },
  divider: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  line: { flex: 1, height: 1, backgroundColor: '$Divider' },
  caption: { fontSize: 22, color: '#999' },
});
