export { IpItem } from './IpItem';
export { PrivateModal, type PrivateModalHandle } from './PrivateModal';
