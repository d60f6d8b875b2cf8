import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { TitledCard } from '#/components';
import type { VideoHistory as PlayHistoryRecord } from '#/net/contract/hall';
import { postVideoHistorys } from '#/net/endpoints/hall';
import { isSuccess } from '#/net/returnCodes';
import { ignoreError } from '#/platform/ignoreError';
import { rowsWith } from '#/utils/loading/lists';
import { scaleStyle } from '#/utils/theme';
import { VideoHistory } from './VideoHistory';

/** The latest plays in the screening hall, asked for each time the page is shown; nothing while there are none. */
export function RecentPlays({ onOpenAll }: { onOpenAll: () => void }) {
  const isFocused = useIsFocused();
  const [list, setList] = useState<readonly PlayHistoryRecord[]>([]);

  useEffect(() => {
    async function getVideoHistory() {
      const answer = await postVideoHistorys({ body: { limit: 3, offset: 0 } });
      if (isSuccess(answer)) setList(rowsWith(answer.Data, 'Video', 'Resource'));
    }
    if (isFocused) getVideoHistory().catch(ignoreError);
  }, [isFocused]);

  if (!list.length) return null;
  return (
    <TitledCard title="放映廳" link={{ text: '播放記錄', onPress: onOpenAll }}>
      <View style={styles.body}>
        <VideoHistory list={list} />
      </View>
    </TitledCard>
  );
}

const styles = scaleStyle({ body: { paddingBottom: 24 } });
