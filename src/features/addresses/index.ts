export { AddressFormItem } from './AddressFormItem';
export { ModalAddr } from './ModalAddr';
export { RegionField } from './RegionField';
export { useRegionName } from './useRegionName';
