import { StyleSheet, Text, View } from 'react-native';
import { Icon, Image, PressView } from '#/components';
import { type CreateDraft, getDraftCategoryLabel } from '#/features/publishing';
import { getLocalPath } from '#/platform/files/localPath';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { useClockText } from '#/utils/hooks/useClockText';
import { dealTime, formatDuration } from '#/utils/time/time';
import { cardOf } from './draftCard';

interface DraftRowProps {
  draft: CreateDraft;
  /** Undefined unless the list is in edit mode. */
  isChecked?: boolean;
  onPress: () => void;
}

export function DraftRow({ draft, isChecked, onPress }: DraftRowProps) {
  const { title, picture, duration } = cardOf(draft);
  const time = useClockText(dealTime, draft.createTime);
  const isSelecting = isChecked !== undefined;
  return (
    <PressView
      bounce={false}
      accessibilityRole={isSelecting ? 'checkbox' : 'button'}
      aria-checked={isChecked}
      style={styles.row}
      onPress={onPress}
    >
      {isSelecting && (
        <Icon
          name={isChecked ? 'radio-button-checked' : 'radio-button-unchecked'}
          size={24}
          color={isChecked ? themeMap.$Primary : '#CCC'}
        />
      )}
      {!!picture && (
        <View style={styles.picture}>
          <Image src={getLocalPath(picture)} style={StyleSheet.absoluteFill} />
          {duration !== undefined && (
            <View style={styles.badge}>
              <Icon name="play" size={scalePx(20)} color="#fff" />
              <Text style={styles.duration}>{formatDuration(duration)}</Text>
            </View>
          )}
        </View>
      )}
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.title}>
          {title || '[無標題]'}
        </Text>
        <Text style={styles.label}>{`${time} ${getDraftCategoryLabel(draft.category)}`}</Text>
      </View>
    </PressView>
  );
}

const styles = scaleStyle({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 24,
    marginHorizontal: 30,
    paddingVertical: 28,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '$Divider',
  },
  picture: { width: 224, height: 156, borderRadius: 8, overflow: 'hidden', backgroundColor: '#eee' },
  badge: {
    position: 'absolute',
    right: 8,
    bottom: 8,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 10,
    paddingVertical: 2,
    borderRadius: 16,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  duration: { fontSize: 18, color: '$White' },
  texts: { flex: 1, gap: 14 },
  title: { fontSize: 32, lineHeight: 44, color: '$BlackS' },
  label: { fontSize: 24, color: '$BlackL' },
});
