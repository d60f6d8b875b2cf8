import { useEffect } from 'react';
import { buildConfig } from '#/config/buildConfig';
import { ignoreError } from '#/platform/ignoreError';
import { getStartLink, onLink } from '#/platform/connections/links';
import { navigateByUrl } from '#/navigation';
import { openFromOutside } from './openFromOutside';

const SCHEME = 'vazirod://';

/** Links with the app's own scheme correspond to pages of the shop's web site. */
function handleSchemeUrl(link: string | null) {
  if (link?.startsWith(SCHEME)) openFromOutside(() => navigateByUrl(link.replace(SCHEME, `${buildConfig.H5_PREFIX}/`)));
}

/** Opens the link that started the app, and those that arrive while it runs. */
export function useDeepLinks() {
  useEffect(() => {
    getStartLink().then(handleSchemeUrl).catch(ignoreError);
    return onLink(handleSchemeUrl);
  }, []);
}
