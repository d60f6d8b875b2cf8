export { calACon } from './giftPrice';
