import { useEffect } from 'react';
import { buildConfig } from '#/config/buildConfig';
import { ignoreError } from '#/platform/ignoreError';
import { getStartLink, onLink } from '#/platform/connections/links';
import { navigateByUrl } from '#/navigation';
import { openFromOutside } from '../openFromOutside';

const SCHEME = 'vazirod://';

/** The app's own links stand for pages of the shop site. */
function handleSchemeUrl(link: string | null) {
  if (link?.startsWith(SCHEME)) openFromOutside(() => navigateByUrl(link.replace(SCHEME, `${buildConfig.H5_PREFIX}/`)));
}

/** Follows the link that started the app and those that arrive while it runs. */
export function useDeepLinks() {
  useEffect(() => {
    getStartLink().then(handleSchemeUrl).catch(ignoreError);
    return onLink(handleSchemeUrl);
  }, []);
}
