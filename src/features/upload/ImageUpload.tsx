import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { Text, View, type ViewStyle } from 'react-native';
import {
  type ActionRow,
  ActionSheet,
  Icon,
  Image,
  type ImageProps,
  ImageZoomView,
  PressView,
  Toast,
} from '#/components';
import { reportError } from '#/platform/reportError';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { CAMERA, PHOTO_SOURCES, pickPhotos } from './pickPhotos';
import { TencentCosToken } from './tencentCosToken';
import { uploadPhotos } from './uploadPhotos';

interface SourceRow extends ActionRow {
  /** `CAMERA` opens the camera, any other value the photo library. */
  value: number;
}

interface ImageUploadProps extends Omit<ImageProps, 'src' | 'style'> {
  /** Size of each tile. */
  style?: Pick<ViewStyle, 'width' | 'height'>;
  /** Maximum number of pictures. */
  count?: number;
  /** Addresses of the pictures shown at first. */
  value?: string[];
  /** Allows a single picture only, which is shown in the "add" tile and replaced by the next one. */
  complex?: boolean;
  /** Allows picking several photos at once; not for a single picture. */
  multiple?: boolean;
  /** Shows the pictures beside the "add" tile; not for a single picture. */
  showImage?: boolean;
  /** Opens the gallery when a picture is tapped. */
  preview?: boolean;
  placeholderText?: string;
  useCrop?: boolean;
  cropWidth?: number;
  cropHeight?: number;
  /** Called with all addresses after each change. */
  getUploadedSource?: (addresses: string[]) => void;
  pickList?: readonly SourceRow[];
  /** Content instead of the "add" tile. */
  children?: ReactNode;
}

/** Time in ms within which several changes are reported as one. */
const REPORT_DELAY = 100;

const FULL_MESSAGE = '圖片數量超出限制，已自動剔除多余部分';

/** Lets the user pick photos, uploads them at once, and manages the list of their addresses. */
export function ImageUpload({
  style: size,
  count = 1,
  value = [],
  complex = true,
  multiple = false,
  showImage = true,
  preview = false,
  placeholderText = '',
  useCrop = false,
  cropWidth = 400,
  cropHeight = 400,
  getUploadedSource,
  pickList = PHOTO_SOURCES,
  children,
  ...imageProps
}: ImageUploadProps) {
  const [initial] = useState(value);
  const [addresses, setAddresses] = useState(initial);
  const report = useEffectEvent(() => getUploadedSource?.(addresses));

  useEffect(() => {
    TencentCosToken.initToken().catch(reportError);
  }, []);

  useEffect(() => {
    // Only changes are reported.
    if (addresses === initial) return;
    const timer = setTimeout(() => report(), REPORT_DELAY);
    return () => clearTimeout(timer);
  }, [addresses, initial]);

  async function add() {
    const { value: source } = await ActionSheet.picker(pickList);
    // A single picture is replaced, so there is always room. A full list still opens the picker, but drops the photo.
    const room = complex ? 1 : Math.max(count - addresses.length, 0);
    const photos = await pickPhotos({
      fromCamera: source === CAMERA,
      isMultiple: multiple && !complex,
      most: Math.max(room, 1),
      useCrop,
      width: cropWidth,
      height: cropHeight,
    });
    if (!room) return Toast.showInfo(FULL_MESSAGE);
    const uploaded = await uploadPhotos(photos.slice(0, room));
    if (!uploaded.length) return;
    setAddresses((now) => (complex ? uploaded : [...now, ...uploaded]));
    if (photos.length > room) Toast.showInfo(FULL_MESSAGE);
  }

  // Picking rejects when the user cancels.
  const pick = () => void add().catch(reportError);
  const pictures = addresses.map((url) => ({ url }));
  const onlyPicture = complex && addresses.length === 1 ? addresses[0] : undefined;

  return (
    <View style={[styles.row, !children && styles.tiles]}>
      {showImage &&
        !complex &&
        addresses.map((address, index) => (
          <View key={address}>
            <PressView
              accessibilityLabel={`圖片 ${index + 1}`}
              style={[styles.tile, size]}
              onPress={() => preview && ImageZoomView.show(index, pictures)}
            >
              <Image {...imageProps} src={address} style={size} />
            </PressView>
            <PressView
              accessibilityLabel={`刪除圖片 ${index + 1}`}
              style={styles.remove}
              onPress={() => setAddresses((now) => now.filter((other) => other !== address))}
            >
              <Icon name="close" size={scalePx(32)} color={themeMap.$White} />
            </PressView>
          </View>
        ))}
      {children ? (
        <PressView onPress={pick}>{children}</PressView>
      ) : (
        <PressView
          accessibilityLabel={placeholderText || '上傳圖片'}
          style={[styles.tile, styles.add, size]}
          onPress={pick}
        >
          {onlyPicture ? (
            <Image {...imageProps} src={onlyPicture} style={size} />
          ) : (
            <View style={styles.hint}>
              <Icon name="camera" size={scalePx(50)} color={themeMap.$BlackL} />
              {placeholderText !== '' && <Text style={styles.placeholder}>{placeholderText}</Text>}
            </View>
          )}
        </PressView>
      )}
    </View>
  );
}

const styles = scaleStyle({
  row: { flexDirection: 'row', flexWrap: 'wrap', maxWidth: '100%' },
  /** Lines the tiles up with their parent, as each has a margin. */
  tiles: { margin: -scalePx(6) },
  tile: { margin: 6 },
  add: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: '#C9CDD4',
    borderRadius: 12,
    backgroundColor: '#F6F7F9',
  },
  hint: { alignItems: 'center', gap: 10 },
  placeholder: { fontSize: 24, color: '$BlackM' },
  remove: {
    position: 'absolute',
    top: 12,
    right: 12,
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    backgroundColor: '$Primary',
  },
});
