import { buildConfig } from '#/config/buildConfig';
import { ignoreError } from '#/platform/ignoreError';
import { type RootParams, toNavigate } from './navigation';
import { urlValid } from '#/utils/text/validators';

/** Pages of the shop site that have a screen of their own, with the param that takes the query's "id". */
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
    return ignoreError(error);
  }
}

/** Opens a web address: in its own screen when there is one, else as a web page. */
export function navigateByUrl(text: string, open = toNavigate) {
  const address = parse(text);
  // Outside texts may hold a script with a web address inside it.
  if (!urlValid(text) || (address && !/^(https?|ftp):$/.test(address.protocol))) return;

  const isShopPage = address?.origin === parse(buildConfig.H5_PREFIX)?.origin;
  const [name, idParam] = (isShopPage && address && screens[address.pathname]) || [];
  if (!name) return open('webview', { source: { uri: text } });
  open(name, idParam ? { [idParam]: address?.searchParams.get('id') ?? undefined } : {});
}
