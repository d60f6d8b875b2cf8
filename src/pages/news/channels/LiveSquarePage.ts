import { LiveSquare } from '#/features/liveRoom';

export default LiveSquare;
