export { handleCountFormat } from './handleCountFormat';
export { getSysConfigValueByKey, trans, useHasSysConfig, useSysConfigValue, useTrans } from './sysConfig';
