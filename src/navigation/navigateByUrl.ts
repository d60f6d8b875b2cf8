import { buildConfig } from '#/config/buildConfig';
import { reportError } from '#/platform/reportError';
import { urlValid } from '#/utils/text/validators';
import { type RootParams, toNavigate } from './navigation';

/** Pages of the shop's web site that have a native screen, with the param that takes the "id" of their query. */
const screens: Partial<Record<string, { name: keyof RootParams; idParam?: string }>> = {
  '/selfdetail': { name: 'productDetailSelf', idParam: 'itemId' },
  '/bijiasearch': { name: 'bijiaSearch' },
  '/livegather': { name: 'liveGather' },
  '/productlist': { name: 'productList', idParam: 'gatherId' },
  '/articledetail': { name: 'ArticleDetail', idParam: 'ID' },
  '/videodetail': { name: 'VideoDetail', idParam: 'ID' },
  '/halldetail': { name: 'HallDetailScreen', idParam: 'CurrentID' },
  '/livedetail': { name: 'LiveDetail', idParam: 'ID' },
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

  // A text that only contains an address cannot be parsed, and goes to the web view as it is.
  const isShopPage = address && address.origin === parse(buildConfig.H5_PREFIX)?.origin;
  const screen = isShopPage && screens[address.pathname];
  if (!screen) return open('webview', { source: { uri: text } });
  const { name, idParam } = screen;
  open(name, idParam ? { [idParam]: address.searchParams.get('id') ?? undefined } : {});
}
