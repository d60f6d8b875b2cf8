import { Text, View } from 'react-native';
import { Image } from '#/components';
import { PERMISSION } from '#/features/episodes';
import type { Resource } from '#/net/contract/hall';
import { scaleStyle } from '#/theme';
import { i18n } from '#/utils/i18n';
import { CornerBadge } from './CornerBadge';

const BADGES: Partial<Record<number, string>> = { [PERMISSION.vip]: 'VIP', [PERMISSION.paid]: '付費' };

const DEFAULT_SCORE = '8.0';
const ALL_RELEASED = 2;
/** `CoverInfoShowType` of categories whose covers show the score; others show the number of episodes. */
const SHOWS_SCORE = 1;

interface HallItemContainerProps {
  name?: string;
  cover?: string;
  /** The programme's score or number of episodes, and who may watch it. */
  item?: Partial<Resource>;
}

/** A programme's card in search results, favourites and the hall's filter; the hall's own lists have `HallItem`. */
export function HallItemContainer({ name, cover, item = {} }: HallItemContainerProps) {
  const badge = BADGES[item.Permission ?? 0];
  return (
    <View style={styles.cell}>
      <View>
        <Image src={cover} backgroundColor="#F1F1F1" style={styles.cover} />
        {item.Classify?.CoverInfoShowType === SHOWS_SCORE ? (
          <Score score={String(item.Score || DEFAULT_SCORE)} />
        ) : (
          <View style={[styles.corner, styles.pill]}>
            <Text style={styles.episodes}>{describeEpisodes(item)}</Text>
          </View>
        )}
        {badge && <CornerBadge text={badge} />}
      </View>
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
    </View>
  );
}

function Score({ score }: { score: string }) {
  const [whole, decimal = '0'] = score.split('.');
  return (
    <Text style={[styles.corner, styles.score]}>
      {whole}
      <Text style={styles.decimal}>.{decimal}</Text>
    </Text>
  );
}

function describeEpisodes({ FinishFlag, CurNum = 0 }: Partial<Resource>) {
  if (FinishFlag !== ALL_RELEASED) return i18n('updateTo') + CurNum + i18n('episode');
  return CurNum > 0 ? CurNum + i18n('episodes') + i18n('isAll') : i18n('isClosed');
}

const styles = scaleStyle({
  cell: { width: 346, backgroundColor: '$White' },
  cover: { width: 346, height: 200, borderRadius: 12 },
  corner: { position: 'absolute', right: 10, bottom: 10 },
  pill: {
    minHeight: 40,
    justifyContent: 'center',
    paddingHorizontal: 15,
    borderRadius: 20,
    backgroundColor: 'rgba(0, 0, 0, 0.4)',
  },
  episodes: { fontSize: 20, color: '$White' },
  score: {
    paddingHorizontal: 10,
    overflow: 'hidden',
    borderRadius: 10,
    fontSize: 32,
    fontWeight: '500',
    color: '#ED7D3F',
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
  decimal: { fontSize: 28 },
  name: { minHeight: 34, marginTop: 10, marginBottom: 15, fontSize: 24, lineHeight: 34, color: '#030303' },
});
