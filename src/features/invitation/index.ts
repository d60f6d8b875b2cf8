export { LockableQRCode } from './LockableQRCode';
export { useInvitation } from './useInvitation';
