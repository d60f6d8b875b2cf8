import { useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { ActionSheet, Image, type ImageProps, Loading, PressView } from '#/components';
import { CAMERA, PHOTO_SOURCES, showUploadFailure } from '#/features/upload';
import { pickCroppedPhoto } from '#/platform/media/cropPicker';
import { reportError } from '#/platform/reportError';
import { scaleStyle, themeMap } from '#/theme';
import { tellPickFailure } from '#/utils/files/chooseMedia';
import type { FieldProps } from './FormRows';

const SIZE = { width: 336, height: 216 };
/** Photos are uploaded at three times the size of their box, so that small print stays legible. */
const PHOTO = { width: 3 * SIZE.width, height: 3 * SIZE.height };

interface IdentityBoxProps extends FieldProps<string> {
  label: string;
  /** The placeholder picture, which shows what to photograph. */
  imageSource: ImageProps['src'];
  upload: (file: { path: string }) => Promise<string>;
  isUploading?: boolean;
  onUploading: (isUploading: boolean) => void;
}

/** One photo of the identity card, uploaded as soon as it is chosen. */
export function IdentityBox(props: IdentityBoxProps) {
  const { label, imageSource, upload, isUploading, onUploading, value, onChange } = props;
  const choiceCount = useRef(0);

  async function choosePhoto() {
    const source = await ActionSheet.picker(PHOTO_SOURCES);
    const path = await pickCroppedPhoto({ ...PHOTO, fromCamera: source.value === CAMERA }).catch(tellPickFailure);
    choiceCount.current += 1;
    const choice = choiceCount.current;
    // A slow upload must not replace the photo that was chosen after it.
    const isNewest = () => choice === choiceCount.current;
    onUploading(true);
    await upload({ path }).then(
      (address) => isNewest() && onChange(address),
      (failure) => isNewest() && showUploadFailure(failure),
    );
    if (isNewest()) onUploading(false);
  }

  // The button stays enabled during an upload, so that the user can choose another photo.
  const choose = () => void choosePhoto().catch(reportError);

  return (
    <PressView accessibilityLabel={label} onPress={choose}>
      <View style={styles.frame}>
        <Image src={value || imageSource} style={styles.picture} />
        {isUploading && <Loading color={themeMap.$White} style={styles.veil} />}
        {(isUploading || !value) && <Text style={styles.band}>{isUploading ? '上傳中…' : '上傳'}</Text>}
      </View>
      <Text style={styles.label}>{label}</Text>
    </PressView>
  );
}

export const IdentityBoxPrompt = ({ label }: { label: string }) => (
  <View style={styles.prompt}>
    <Text style={styles.dot}>·</Text>
    <Text style={styles.hint}>{label}</Text>
  </View>
);

const styles = scaleStyle({
  frame: { overflow: 'hidden', borderRadius: 14 },
  picture: SIZE,
  veil: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.4)' },
  band: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    fontSize: 26,
    lineHeight: 52,
    textAlign: 'center',
    color: '$White',
    backgroundColor: 'rgba(0, 0, 0, 0.3)',
  },
  label: { marginTop: 30, fontSize: 28, fontWeight: '$Medium', textAlign: 'center', color: '$BlackS' },
  prompt: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  dot: { fontSize: 42, lineHeight: 54, fontWeight: 'bold', color: '$BlackL' },
  hint: { flex: 1, fontSize: 24, color: '$BlackL' },
});
