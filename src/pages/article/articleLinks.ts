import { buildConfig } from '#/config/buildConfig';
import { navigateByUrl, toPush } from '#/navigation';

/** Opens a link inside an article: shared articles and videos in their own screens, other addresses in the web view. */
export function openArticleLink(address: string) {
  const [, site, kind, ID] = /^(.*)\/(news|video)\/(\d+)(?:[?#]|$)/.exec(address) ?? [];
  if (ID && site === buildConfig.H5_PREFIX_TT) toPush(kind === 'news' ? 'ArticleDetail' : 'VideoDetail', { ID });
  else navigateByUrl(address, toPush);
}
