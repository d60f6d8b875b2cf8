import { useEffect, useState } from 'react';
import { requestTvChannels } from '#/features/tv';
import { expectSuccessOrWarn } from '#/net/returnCodes';
import { onEvent } from '#/utils/appEvents';
import { useParams } from '#/navigation';
import { useRequest } from '#/loading';

const ALL = { pageNo: 1, pageSize: 1000 };

const getTVChannelList = async () => expectSuccessOrWarn(await requestTvChannels(ALL)).TVList;

/** All TV channels and the selected one. */
export function useChannels() {
  const { tvInfo, index = 0 } = useParams('TVDetail') ?? {};
  const [chosenID = tvInfo?.ID, choose] = useState<number>();
  const { value: channelList = [], isLoading, hasFailed, reload } = useRequest(getTVChannelList);
  // Reloads the channels after a login, because the service returns different addresses for each user.
  useEffect(() => onEvent('updateTVList', reload), [reload]);

  const channel = channelList.find(({ ID }) => ID === chosenID) ?? channelList[index] ?? channelList[0];
  return { channelList, channel, choose, isLoading, hasFailed, reload };
}
