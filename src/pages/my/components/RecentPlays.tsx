import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { View } from 'react-native';
import { TitledCard } from '#/components';
import { postVideoHistorys } from '#/net/endpoints/hall';
import { expectSuccess } from '#/net/returnCodes';
import { onEvent } from '#/utils/appEvents';
import { rowsWith } from '#/utils/lists';
import { useRequest } from '#/loading';
import { scaleStyle } from '#/theme';
import { PlayStrip } from './PlayStrip';

async function getVideoHistory() {
  const { Data } = expectSuccess(await postVideoHistorys({ body: { limit: 3, offset: 0 } }));
  return rowsWith(Data, 'Video', 'Resource');
}

/** The user's recently watched programmes, reloaded on every focus. Hidden while there are none. */
export function RecentPlays({ onOpenAll }: { onOpenAll: () => void }) {
  const { value: plays = [], reload } = useRequest(getVideoHistory, { enabled: useIsFocused() });
  useEffect(() => onEvent('PLAY_HISTORY_SAVED', reload), [reload]);
  if (!plays.length) return null;
  return (
    <TitledCard title="放映廳" link={{ text: '播放記錄', onPress: onOpenAll }}>
      <View style={styles.body}>
        <PlayStrip list={plays} />
      </View>
    </TitledCard>
  );
}

const styles = scaleStyle({ body: { paddingBottom: 24 } });
