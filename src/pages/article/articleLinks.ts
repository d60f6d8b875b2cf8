import { buildConfig } from '#/config/buildConfig';
import { navigateByUrl, toPush } from '#/navigation';

/** Opens a link of an article above it: the shared page of another item as that item, all else as a plain web address. */
export function openArticleLink(address: string) {
  const [, site, kind, ID] = /^(.*)\/(news|video)\/(\d+)(?:[?#]|$)/.exec(address) ?? [];
  if (ID && site === buildConfig.H5_PREFIX_TT) toPush(kind === 'news' ? 'ArticleDetail' : 'VideoDetail', { ID });
  else navigateByUrl(address, toPush);
}
