import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Image, PressView, TabPager } from '#/components';
import type { Resource, VideoEpisode } from '#/net/contract/hall';
import { useAppSelector } from '#/store/store';
import { moderateScale, themeMap } from '#/theme';
import { toArraySection } from '#/utils/lists';
import upload from '../assets/upload.svg';
import { ChipRow } from '../components/ChipRow';
import { episodeNumber } from '../detail/detailRules';
import { uploadKey } from './useSubtitleUpload';

const PRESENT = { text: '(有字幕)', color: '#52c41a' };
const IN_REVIEW = { text: '(已上傳字幕，待審核)', color: '#aca107' };
const MISSING = { text: '(無字幕)', color: '#999' };

interface EpisodeCardProps {
  resource: Resource;
  episode: VideoEpisode;
  number: string;
  onUpload: () => void;
}

function EpisodeCard({ resource, episode, number, onUpload }: EpisodeCardProps) {
  const sent = useAppSelector(({ hallReducer }) => hallReducer.subtitleItems[uploadKey(resource.ID, episode.ID)]);
  const { text, color } = episode.SubtitleURL ? PRESENT : sent ? IN_REVIEW : MISSING;
  return (
    <View style={styles.card}>
      <Image src={episode.Cover || resource.Preview} style={styles.cover} />
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.name}>
          {resource.Name}
        </Text>
        <Text style={styles.number}>
          第{number}集<Text style={{ color }}>{text}</Text>
        </Text>
      </View>
      <PressView accessibilityLabel={`上傳第${number}集字幕`} style={styles.button} onPress={onUpload}>
        <Image src={upload} style={styles.icon} />
      </PressView>
    </View>
  );
}

const PAGE_SIZE = 10;

interface EpisodePagesProps {
  resource: Resource;
  onUpload: (videoId: number, episodeNumber: string) => void;
}

export function EpisodePages({ resource, onUpload }: EpisodePagesProps) {
  const cards = (resource.Videos ?? []).map((episode, index) => {
    const number = episodeNumber(episode, index);
    return (
      <EpisodeCard
        key={episode.ID}
        resource={resource}
        episode={episode}
        number={number}
        onUpload={() => onUpload(episode.ID, number)}
      />
    );
  });
  const pages = toArraySection(cards, PAGE_SIZE).map((pageCards, index) => ({
    title: `${index * PAGE_SIZE + 1} ~ ${index * PAGE_SIZE + pageCards.length}`,
    page: (
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.cards}>
        {pageCards}
      </ScrollView>
    ),
  }));
  const choices = pages.map(({ title }, index) => ({ ID: index, Name: title }));
  return (
    <TabPager
      tabs={pages}
      renderBar={({ activeTab, goToPage }) =>
        choices.length > 1 && (
          <ChipRow choices={choices} value={activeTab} onChange={goToPage} look={look} viewPosition={0.5} />
        )
      }
    />
  );
}

const styles = StyleSheet.create({
  cards: { gap: moderateScale(10), padding: moderateScale(10) },
  card: {
    flexDirection: 'row',
    overflow: 'hidden',
    borderRadius: moderateScale(6),
    backgroundColor: '#fff',
    boxShadow: '0 1px 3px rgba(0, 0, 0, 0.06)',
  },
  cover: { width: moderateScale(110), height: moderateScale(70) },
  texts: {
    flex: 1,
    justifyContent: 'space-between',
    paddingVertical: moderateScale(7),
    paddingLeft: moderateScale(10),
  },
  name: { fontSize: moderateScale(14), color: themeMap.$BlackS },
  number: { fontSize: moderateScale(11), color: themeMap.$Primary },
  button: { width: moderateScale(60), alignItems: 'center', justifyContent: 'center' },
  icon: { width: moderateScale(22), height: moderateScale(22) },
});

const look = StyleSheet.create({
  chip: {
    marginRight: moderateScale(4),
    marginBottom: moderateScale(4),
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: '#BBB',
  },
  chosenChip: { borderColor: themeMap.$Primary, backgroundColor: themeMap.$Primary },
  text: { color: themeMap.$BlackL },
  chosenText: { color: '#fff' },
});
