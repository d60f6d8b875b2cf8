import { shop } from '../service';

shop('GET /c/liveGifts', ({ world }) => ({ data: world.liveGifts }));
