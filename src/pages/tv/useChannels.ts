import { useEffect, useState } from 'react';
import { requestTvChannels } from '#/features/tv';
import { expectSuccessOrWarn } from '#/net/returnCodes';
import { onEvent } from '#/utils/appEvents';
import { useParams } from '#/navigation';
import { useRequest } from '#/loading';

const ALL = { pageNo: 1, pageSize: 1000 };

const getTVChannelList = async () => expectSuccessOrWarn(await requestTvChannels(ALL)).TVList;

/** All channels, and the chosen one. */
export function useChannels() {
  const { tvInfo, index = 0 } = useParams('TVDetail') ?? {};
  const [chosenID = tvInfo?.ID, choose] = useState<number>();
  const { value: channelList = [], isLoading, hasFailed, reload } = useRequest(getTVChannelList);
  // The service returns other addresses for other users.
  useEffect(() => onEvent('updateTVList', reload), [reload]);

  const channel = channelList.find(({ ID }) => ID === chosenID) ?? channelList[index] ?? channelList[0];
  return { channelList, channel, choose, isLoading, hasFailed, reload };
}
