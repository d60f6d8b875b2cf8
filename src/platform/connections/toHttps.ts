import { servicesOrigin } from '#/config/buildConfig';

/**
 * Upgrades http addresses to https and ws to wss, as phones refuse plain connections. Builds for the sandbox, which
 * supports nothing else, keep them.
 */
export const toHttps = (address: string) =>
  servicesOrigin.startsWith('http:') ? address : address.replace(/^http:/i, 'https:').replace(/^ws:/i, 'wss:');
