import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { TabView } from 'react-native-tab-view';
import type { Resource } from '#/net/contract/hall';
import { toArraySection } from '#/utils/loading/lists';
import { moderateScale, themeMap, windowWidth } from '#/utils/theme';
import { ChipRow } from '../components/ChipRow';
import { episodeNumber } from '../detail/detailRules';
import { EpisodeCard } from './EpisodeCard';

const PAGE_SIZE = 10;

interface EpisodePagesProps {
  resource: Resource;
  onUpload: (videoId: number, episodeNumber: string) => void;
}

export function EpisodePages({ resource, onUpload }: EpisodePagesProps) {
  const [chosen, setChosen] = useState(0);
  const pages = toArraySection(resource.Videos ?? [], PAGE_SIZE).map((episodes, ID) => {
    const before = ID * PAGE_SIZE;
    return { key: String(ID), ID, Name: `${before + 1} ~ ${before + episodes.length}`, before, episodes };
  });
  const index = Math.min(chosen, pages.length - 1);
  return (
    <TabView
      lazy
      initialLayout={{ width: windowWidth }}
      navigationState={{ index, routes: pages }}
      onIndexChange={setChosen}
      renderTabBar={() =>
        pages.length > 1 && (
          <ChipRow choices={pages} value={index} onChange={setChosen} look={look} viewPosition={0.5} />
        )
      }
      renderScene={({ route: { episodes, before } }) => (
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
      )}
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
