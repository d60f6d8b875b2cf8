import { Text, View } from 'react-native';
import { Icon, Image, PressView } from '#/components';
import { watchedPercent, watchedText } from '#/features/hall';
import type { VideoHistoryEntry } from '#/net/contract/hall';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { getResizeImgURL } from '#/utils/files/resizedImages';
import { diffTimeHelper } from '#/utils/time/time';

interface HistoryItemProps {
  entry: VideoHistoryEntry;
  /** Undefined unless the list is in edit mode. */
  isSelected: boolean | undefined;
  onPress: () => void;
}

export const CheckMark = ({ isOn }: { isOn: boolean }) => (
  <View style={[styles.mark, isOn && styles.marked]}>
    {isOn && <Icon name="check" size={scalePx(28)} color={themeMap.$White} />}
  </View>
);

export const coverOf = ({ Resource: { Preview } }: VideoHistoryEntry) => Preview && getResizeImgURL(Preview, 500, 80);

export function HistoryItem({ entry, isSelected, onPress }: HistoryItemProps) {
  const { PlayTime = 0, Resource, Video } = entry;
  const { hours, mins, secs } = diffTimeHelper(PlayTime * 1000);
  const isEditing = isSelected !== undefined;
  return (
    <PressView
      bounce={false}
      accessibilityRole={isEditing ? 'checkbox' : 'button'}
      aria-checked={isSelected}
      style={styles.row}
      onPress={onPress}
    >
      {isEditing && <CheckMark isOn={isSelected} />}
      <View style={styles.cover}>
        <Image src={coverOf(entry)} backgroundColor="#000" style={styles.picture} />
        <View style={styles.pill}>
          <Text style={styles.time}>{`${hours}:${mins}:${secs}`}</Text>
        </View>
        <View style={styles.track}>
          <View style={[styles.watched, { width: `${watchedPercent(entry)}%` }]} />
        </View>
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.name}>
          {Resource.Name}
        </Text>
        <Text style={styles.share}>
          <Text style={styles.episode}>第{Video.SerialNO}集 </Text>
          {watchedText(entry)}
        </Text>
      </View>
    </PressView>
  );
}

const SHADE = 'rgba(0, 0, 0, 0.45)';
const COVER = { width: 236, height: 134 };

const styles = scaleStyle({
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 28, paddingTop: 28 },
  mark: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    marginRight: 28,
    borderWidth: 1,
    borderColor: '#BBB',
    borderRadius: 20,
  },
  marked: { borderColor: '$Primary', backgroundColor: '$Primary' },
  cover: { ...COVER, justifyContent: 'flex-end', gap: 5, overflow: 'hidden', borderRadius: 8 },
  picture: { position: 'absolute', ...COVER },
  pill: {
    alignSelf: 'flex-end',
    justifyContent: 'center',
    height: 40,
    marginRight: 6,
    paddingHorizontal: 14,
    borderRadius: 20,
    backgroundColor: SHADE,
  },
  time: { fontSize: 20, color: '$White' },
  track: { height: 6, backgroundColor: SHADE },
  watched: { height: 6, backgroundColor: '$Primary' },
  texts: { flex: 1, height: COVER.height, justifyContent: 'space-between', marginLeft: 20 },
  name: { fontSize: 28, color: '$BlackS' },
  share: { fontSize: 22, color: '$BlackL' },
  episode: { color: '$Primary' },
});
