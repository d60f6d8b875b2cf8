export { ModalAddr } from './ModalAddr';
