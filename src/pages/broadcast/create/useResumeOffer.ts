import { liveScreens } from '#/features/liveRoom';
import { Alert } from '#/components';
import type { LiveKind } from '#/net/contract/liveRooms';
import { getLivePlayerInfo, getLiveUrl } from '#/net/endpoints/live';
import { reportError } from '#/platform/reportError';
import { useUpdateEffect } from '#/utils/hooks/hooks';
import { useStackNavigation } from '#/navigation';
import { useRequest } from '#/loading';

const ANY_UNFINISHED = '0';

/** Offers to resume a live that was never ended. `likelyKind` is the default if the service returns no kind. */
export function useResumeOffer(likelyKind: LiveKind) {
  const navigation = useStackNavigation();
  const { value: unfinished } = useRequest(() => getLiveUrl({ params: { id: ANY_UNFINISHED } }));

  async function resume(id: number) {
    const live = await getLivePlayerInfo({ params: { id }, showError: false }).catch(reportError);
    if (!navigation.isFocused()) return;
    navigation.push(liveScreens(live?.kind ?? likelyKind).broadcast, { liveId: String(id), isContinue: true });
  }

  useUpdateEffect(() => {
    const { isContinue, id } = unfinished ?? {};
    if (isContinue !== 1 || !id || !navigation.isFocused()) return;
    Alert.alert('提示', '是否繼續上次的直播？', [
      { text: '取消', style: 'cancel' },
      { text: '繼續', onPress: () => resume(id) },
    ]);
  }, [unfinished]);
}
