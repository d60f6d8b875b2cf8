import { shop } from '../service';

shop('GET /c/gathers', ({ world }) => world.gathers);
shop('GET /c/banners', ({ world }) => world.mallBanners);
