export { HallItemContainer } from './HallItemContainer';
