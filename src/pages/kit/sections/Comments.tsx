import { useState } from 'react';
import { View } from 'react-native';
import { Comment, episodeTarget, itemTarget } from '#/features/comments';
import { windowHeight } from '#/theme';
import { Example, Tries } from '../components/Example';

const VIDEO = 3001;
const PROGRAMME = 1;
const FIRST_EPISODE = 1001;

export default function Comments() {
  const [visible, setVisible] = useState(false);
  const [episode, setEpisode] = useState<number>();
  return (
    <>
      <Example title="Comment">
        <Tries tries={{ 'in a panel': () => setVisible(true) }} />
        <Comment
          target={itemTarget(VIDEO)}
          visible={visible}
          commentContentHeight={windowHeight * 0.7}
          onQuickClose={() => setVisible(false)}
        />
      </Example>
      <Example title="Comment, in place">
        <Tries tries={{ 'next episode': () => setEpisode(episode ? episode + 1 : FIRST_EPISODE) }} />
        {episode !== undefined && (
          <View style={{ height: 420 }}>
            <Comment visible showPanel={false} showTotal={false} target={episodeTarget(PROGRAMME, episode)} />
          </View>
        )}
      </Example>
    </>
  );
}
