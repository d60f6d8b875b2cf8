import type { TvChannel, TvTurn } from '#/net/contract/live';
import { liveStream } from '../film';
import { TV_CHANNELS } from '../hall/programmes';
import type { Basis } from '../world';

const tvChannels = (url: string): TvChannel[] =>
  TV_CHANNELS.map(([Title], at) => ({
    ID: at + 1,
    Title,
    Image: `${url}/pictures/landscape/${800 + at}.svg`,
    Permission: at === 1 ? 2 : 1,
    SourceURL: liveStream(url, 'landscape'),
  }));

const HOURS = ['00:00:00', '06:00:00', '10:30:00', '14:00:00', '18:30:00', '22:00:00'];

/** The same programmes every day. */
const tvTurns = new Map(
  TV_CHANNELS.map(([, ...programmes], at): [number, TvTurn[]] => [
    at + 1,
    programmes.map((Name, index) => ({ ID: (at + 1) * 100 + index, Name, Time: HOURS[index] ?? '' })),
  ]),
);

export const tvRecords = ({ url }: Basis) => ({ tvChannels: tvChannels(url), tvTurns });
