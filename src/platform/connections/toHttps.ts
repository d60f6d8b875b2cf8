import { device } from '../device/device';

const PLAIN_AND_REMOTE = /^http:(?!\/\/(127\.0\.0\.1|localhost)[:/])/i;

/** Switches http addresses to https on iPhones, which refuse plain http except from localhost. Android keeps them. */
export const toHttps = (address: string) =>
  device.os === 'ios' ? address.replace(PLAIN_AND_REMOTE, 'https:') : address;
