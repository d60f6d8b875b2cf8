import { servicesOrigin } from '#/config/buildConfig';

/**
 * Upgrades http addresses to https, as phones load no plain http. Builds for the sandbox, which supports nothing else,
 * keep them.
 */
export const toHttps = (address: string) =>
  servicesOrigin.startsWith('http:') ? address : address.replace(/^http:/i, 'https:');
