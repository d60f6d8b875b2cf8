export { handleCountFormat } from './handleCountFormat';
export { getSysConfigValueByKey, trans } from './sysConfig';
