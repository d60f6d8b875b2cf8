import { ScrollView, StyleSheet } from 'react-native';
import { TabPager } from '#/components';
import type { Resource } from '#/net/contract/hall';
import { toArraySection } from '#/utils/lists';
import { moderateScale, themeMap } from '#/theme';
import { ChipRow } from '../components/ChipRow';
import { episodeNumber } from '../detail/detailRules';
import { EpisodeCard } from './EpisodeCard';

const PAGE_SIZE = 10;

interface EpisodePagesProps {
  resource: Resource;
  onUpload: (videoId: number, episodeNumber: string) => void;
}

export function EpisodePages({ resource, onUpload }: EpisodePagesProps) {
  const parts = toArraySection(resource.Videos ?? [], PAGE_SIZE).map((episodes, ID) => {
    const before = ID * PAGE_SIZE;
    return { ID, Name: `${before + 1} ~ ${before + episodes.length}`, before, episodes };
  });
  return (
    <TabPager
      tabs={parts.map(({ Name, episodes, before }) => ({
        title: Name,
        page: (
          <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.cards}>
            {episodes.map((episode, at) => {
              const number = episodeNumber(episode, before + at);
              return (
                <EpisodeCard
                  key={episode.ID}
                  resource={resource}
                  episode={episode}
                  number={number}
                  onUpload={() => onUpload(episode.ID, number)}
                />
              );
            })}
          </ScrollView>
        ),
      }))}
      renderBar={({ activeTab, goToPage }) =>
        parts.length > 1 && (
          <ChipRow choices={parts} value={activeTab} onChange={goToPage} look={look} viewPosition={0.5} />
        )
      }
    />
  );
}

const styles = StyleSheet.create({ cards: { gap: moderateScale(10), padding: moderateScale(10) } });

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
