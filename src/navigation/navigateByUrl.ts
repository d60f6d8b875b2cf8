import { buildConfig } from '#/config/buildConfig';
import { reportError } from '#/platform/reportError';
import { urlValid } from '#/utils/text/validators';
import { type RootParams, toNavigate } from './navigation';

/** Pages of the shop's web site that have a native screen, with the param that takes the "id" of their query. */
const screens: Partial<Record<string, [name: keyof RootParams, idParam?: string]>> = {
  '/selfdetail': ['productDetailSelf', 'itemId'],
  '/bijiasearch': ['bijiaSearch'],
  '/livegather': ['liveGather'],
  '/productlist': ['productList', 'gatherId'],
  '/articledetail': ['ArticleDetail', 'ID'],
  '/videodetail': ['VideoDetail', 'ID'],
  '/halldetail': ['HallDetailScreen', 'CurrentID'],
  '/livedetail': ['LiveDetail', 'ID'],
};

function parse(text: string) {
  try {
    return new URL(text);
  } catch (error) {
    return reportError(error);
  }
}

/** Opens a web address in its native screen if there is one, otherwise in the web view. */
export function navigateByUrl(text: string, open = toNavigate) {
  const address = parse(text);
  // Untrusted texts may hide a web address inside a `javascript:` one.
  if (!urlValid(text) || (address && !/^(https?|ftp):$/.test(address.protocol))) return;

  const isShopPage = address?.origin === parse(buildConfig.H5_PREFIX)?.origin;
  const [name, idParam] = (isShopPage && address && screens[address.pathname]) || [];
  if (!name) return open('webview', { source: { uri: text } });
  open(name, idParam ? { [idParam]: address?.searchParams.get('id') ?? undefined } : {});
}
