import type { Examples } from '../route';
import type { HallParams } from './routes';

export const examples: Examples<HallParams> = {
  Classify: { item: { ID: 2, Name: '電視劇' } },
  HallDetailScreen: { CurrentID: 7 },
  lbPlayer: { res: { playSource: '/media/film.mp4', current: 12 } },
  videoHistory: undefined,
  actorCenter: undefined,
  actorDetail: { item: { ID: 100, Name: '周一帆', EnName: 'Evan Chow', Info: '{"Height":"181 cm","food":"雲吞麵"}' } },
  uploadSubtitles: { sourceId: 7 },
};
