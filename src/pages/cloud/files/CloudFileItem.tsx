import { PixelRatio, Text, View } from 'react-native';
import { Icon, Image, PressView } from '#/components';
import { cloudIcons } from '#/features/cloudFiles';
import type { NetworkDiskFile } from '#/net/contract/cloud';
import { MiddleEllipsisText } from '#/platform/views/MiddleEllipsisText';
import { scalePx, scaleStyle } from '#/theme';
import { getFileSize } from '#/utils/figures/counts';
import { formatDate } from '#/utils/time/dates';
import { calcExpireTime, DAY } from '#/utils/time/time';

const AUDIO_ENDINGS = ['mp3', 'wav', 'ogg', 'mpeg', 'aac', 'flac', 'ape', 'alac'];

/** The address of the thumbnail, or else an icon for the file type. */
function getFileTypeIcon({ FileType, Name = '', Thumbnail }: NetworkDiskFile) {
  if (FileType === 'folder') return cloudIcons.folder;
  if (Thumbnail) return Thumbnail;
  // Not by `FileType`, as songs can also be uploaded as documents.
  const ending = Name.slice(Name.lastIndexOf('.') + 1).toLowerCase();
  return AUDIO_ENDINGS.includes(ending) ? cloudIcons.audio : cloudIcons.file;
}

/** The height of a row. The list has to know it in advance, so it is fixed, but scaled with the system's text size. */
export const ROW_HEIGHT = scalePx(120) * Math.max(1, PixelRatio.getFontScale());

interface CloudFileItemProps {
  item: NetworkDiskFile;
  /** The expiry time in seconds; defaults to the end of a file's storage period. */
  expireTime?: number;
  /** In selection mode, a tap selects the file instead of opening it. */
  enableEdit?: boolean;
  checked?: boolean;
  onChange: (item: NetworkDiskFile) => void;
  onOpen: (item: NetworkDiskFile) => void;
}

export function CloudFileItem({
  item,
  expireTime = item.FileType === 'folder' ? undefined : item.UpdatedAt + item.SaveDay * DAY,
  enableEdit = false,
  checked = false,
  onChange,
  onOpen,
}: CloudFileItemProps) {
  const { Name, FileType, UpdatedAt, Size } = item;
  const isFolder = FileType === 'folder';
  const date = formatDate(UpdatedAt, 'YYYY-MM-DD');
  const expiry = calcExpireTime(expireTime);
  return (
    <PressView
      bounce={false}
      accessibilityRole={enableEdit ? 'checkbox' : 'button'}
      aria-checked={enableEdit ? checked : undefined}
      style={[styles.row, { height: ROW_HEIGHT }]}
      onPress={() => (enableEdit ? onChange(item) : onOpen(item))}
    >
      <EntryPicture item={item} />
      <View style={styles.texts}>
        <MiddleEllipsisText style={styles.name}>{Name}</MiddleEllipsisText>
        <Text style={styles.facts}>{isFolder ? date : `${date} ${getFileSize(Size, 1) ?? ''}`}</Text>
      </View>
      {expiry !== '' && <Text style={styles.expiry}>{expiry}</Text>}
      {enableEdit && (
        <Icon
          name={checked ? cloudIcons.checked : 'radio-button-unchecked'}
          size={scalePx(44)}
          color={checked ? '#2695FF' : '#C4C6CA'}
        />
      )}
    </PressView>
  );
}

function EntryPicture({ item }: { item: NetworkDiskFile }) {
  const picture = getFileTypeIcon(item);
  if (typeof picture === 'string') return <Image src={picture} style={styles.thumbnail} />;
  const color = item.FileType === 'folder' ? '#FFC44D' : '#8DA4C0';
  return (
    <View style={styles.drawing}>
      <Icon name={picture} size={scalePx(80)} color={color} />
    </View>
  );
}

const styles = scaleStyle({
  row: { flexDirection: 'row', alignItems: 'center', gap: 20, paddingHorizontal: 30 },
  thumbnail: { width: 75, height: 61, borderRadius: 6 },
  drawing: { width: 75, alignItems: 'center' },
  texts: { flex: 1, gap: 8 },
  name: { fontSize: 30, color: '#333' },
  facts: { fontSize: 22, color: '#999' },
  expiry: {
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderRadius: 6,
    fontSize: 20,
    color: '#2695FF',
    backgroundColor: '#E8F4FF',
    overflow: 'hidden',
  },
});
