export { AddressFields, type AddressForm } from './AddressFields';
export { ModalAddr } from './ModalAddr';
export { useRegionName } from './useRegionName';
