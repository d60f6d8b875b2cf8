export { handleCountFormat } from './handleCountFormat';
export { getSysConfigValueByKey, trans, useSysConfigValue, useTrans } from './sysConfig';
