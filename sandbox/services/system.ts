import { main, page, shop } from '../service';

main('/Util/UtilHandler/GetSysConfig', ({ world }) => ({ Data: world.sysConfig }));
main('/Util/UtilHandler/GetAppVersion', ({ body, world }) => ({ Data: page(world.appVersions, body).items }));
main('/Util/Pushy/UpdatedStat', () => ({}));

shop('GET /c/sysconfigs/all', ({ world }) => world.shopConfig);
shop('GET /c/regions/all', ({ world }) => ({ Children: world.regions }));
