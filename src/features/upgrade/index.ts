export { checkUpdate, downloadApk, openAPPStore } from './appStore';
export { compareVersion, isNewerVersion, type VersionOffer } from './compareVersion';
export { handlePushy } from './handlePushy';
export { getVersionUpgrade } from './offerUpgrade';
