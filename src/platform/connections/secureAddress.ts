import { device } from '../device/device';

const PLAIN_AND_REMOTE = /^http:(?!\/\/(127\.0\.0\.1|localhost)[:/])/i;

/** iPhones load over plain http only from their own machine, so others are asked for over https. */
export const toSecureAddress = (address: string) =>
  device.os === 'ios' ? address.replace(PLAIN_AND_REMOTE, 'https:') : address;
