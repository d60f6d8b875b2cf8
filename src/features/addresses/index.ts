export { ModalAddr } from './ModalAddr';
export { useRegionName } from './useRegionName';
