import { useState } from 'react';
import { View } from 'react-native';
import { Comment, episodeTarget, itemTarget } from '#/features/comments';
import { windowHeight } from '#/theme';
import { Example, Tries } from '../components/Example';

const VIDEO_ID = 3001;
const PROGRAMME_ID = 1;
const FIRST_EPISODE_ID = 1001;

export default function Comments() {
  const [isVisible, setVisible] = useState(false);
  const [episodeId, setEpisodeId] = useState<number>();
  return (
    <>
      <Example title="Comment">
        <Tries tries={{ 'in a panel': () => setVisible(true) }} />
        <Comment
          target={itemTarget(VIDEO_ID)}
          visible={isVisible}
          commentContentHeight={windowHeight * 0.7}
          onQuickClose={() => setVisible(false)}
        />
      </Example>
      <Example title="Comment, in place">
        <Tries tries={{ 'next episode': () => setEpisodeId(episodeId ? episodeId + 1 : FIRST_EPISODE_ID) }} />
        {episodeId !== undefined && (
          <View style={{ height: 420 }}>
            <Comment visible showPanel={false} showTotal={false} target={episodeTarget(PROGRAMME_ID, episodeId)} />
          </View>
        )}
      </Example>
    </>
  );
}
