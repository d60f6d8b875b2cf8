import type { PageRequest } from '#/loading';
import * as older from '#/net/endpoints/older/live';

/** Loads the TV channels that are on the air. */
export const requestTvChannels = ({ pageNo, pageSize }: PageRequest['query']) =>
  older.getTV({
    Offset: pageNo,
    Limit: pageSize,
    Conditions: { Aes: 1, ID: [], Title: '', Status: 2, StartTimeStart: 0, StartTimeEnd: 0 },
  });
