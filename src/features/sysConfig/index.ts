export { handleCountFormat } from './handleCountFormat';
export { getSysConfigValueByKey, trans, useTrans } from './sysConfig';
