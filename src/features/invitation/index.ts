export { LockableQRCode } from './LockableQRCode';
export { useInvitation } from './useInvitation';
export { useScanner } from './useScanner';
