import { acknowledge, main, page, shop } from '../service';

main('/Util/UtilHandler/GetSysConfig', ({ world }) => ({ Data: world.sysConfig }));
main('/Util/UtilHandler/GetAppVersion', ({ body, world }) => ({ Data: page(world.appVersions, body).items }));
main('/Util/Pushy/UpdatedStat', () => ({}));

main('GET /Util/UtilHandler/GetAD', ({ query, world }) => {
  const shown = world.adverts.filter(({ place }) => query[place]).slice(0, Number(query.Limit));
  // The next request gets other adverts, as those just shown go to the end.
  world.adverts = [...world.adverts.filter((one) => !shown.includes(one)), ...shown];
  return { Data: shown.map(({ advert }) => advert) };
});
main('GET /Util/UtilHandler/GetADByID', () => ({}));
main('/Util/UtilHandler/ADStat', () => ({}));

shop('GET /c/sysconfigs/all', ({ world }) => world.shopConfig);
// Reversed, because the app shows the last province first.
shop('GET /c/regions/all', ({ world }) => ({ Children: [...world.regions].reverse() }));

acknowledge('/Util/UtilHandler/GetCdnCookies', '/Util/UtilHandler/GetCdnDomain');
