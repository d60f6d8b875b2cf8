import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ShortVideoPlayer } from '#/features/player';
import { useIsFull } from '#/store/selectors';
import { Tries } from '../components/Example';
import { media, type StageProps } from './media';

const clips = ['wide', 'micro', 'micro-2'];

/** Short videos as in a feed: one plays, the next is preloaded, and the others release their decoder. */
export function ShortStage({ tell }: StageProps) {
  const [current, setCurrent] = useState(0);
  const next = (current + 1) % clips.length;
  const isFull = useIsFull();
  return (
    <>
      <View style={[styles.box, isFull && styles.full]}>
        {clips.map((name, index) => (
          <ShortVideoPlayer
            key={name}
            uri={media(`media/${name}.mp4`)}
            play={index === current}
            activatePlayer={index === current || index === next}
            boxStyle={index !== current && styles.away}
            showFullSwitchButton={name === 'wide'}
            title="森林的月夜"
            useName="阿哲去旅行"
            onClickPlay={(isPlaying) => tell(`play ${isPlaying}`)}
            onDoubleClick={() => tell('like')}
            onFullScreenSwitchChange={(full) => tell(`full ${full}`)}
            onFollow={() => tell('follow')}
          />
        ))}
      </View>
      {!isFull && <Tries tries={{ next: () => setCurrent(next) }} />}
    </>
  );
}

const styles = StyleSheet.create({
  box: { height: '80%', backgroundColor: '#000' },
  full: { height: '100%' },
  away: { display: 'none' },
});
