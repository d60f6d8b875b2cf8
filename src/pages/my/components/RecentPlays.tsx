import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { View } from 'react-native';
import { TitledCard } from '#/components';
import type { VideoHistoryEntry } from '#/net/contract/hall';
import { postVideoHistorys } from '#/net/endpoints/hall';
import { expectSuccess } from '#/net/returnCodes';
import { useIsLogin } from '#/store/logins';
import { onEvent } from '#/utils/appEvents';
import { rowsWith } from '#/utils/lists';
import { useRequest } from '#/loading';
import { scaleStyle } from '#/theme';
import { VideoHistory } from './VideoHistory';

async function getVideoHistory() {
  const { Data } = expectSuccess(await postVideoHistorys({ body: { limit: 3, offset: 0 } }));
  return rowsWith(Data, 'Video', 'Resource');
}

/** The user's recently watched programmes, reloaded on every focus. */
export function useRecentPlays() {
  const isLogin = useIsLogin();
  const request = useRequest(getVideoHistory, { key: isLogin, enabled: useIsFocused() && isLogin });
  const { reload } = request;
  useEffect(() => onEvent('PLAY_HISTORY_SAVED', reload), [reload]);
  return request;
}

export const RecentPlays = ({ plays, onOpenAll }: { plays: readonly VideoHistoryEntry[]; onOpenAll: () => void }) =>
  plays.length > 0 && (
    <TitledCard title="放映廳" link={{ text: '播放記錄', onPress: onOpenAll }}>
      <View style={styles.body}>
        <VideoHistory list={plays} />
      </View>
    </TitledCard>
  );

const styles = scaleStyle({ body: { paddingBottom: 24 } });
