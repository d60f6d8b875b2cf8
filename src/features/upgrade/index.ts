export { openNewRelease } from './appStore';
export { compareVersion } from './compareVersion';
export { handlePushy } from './handlePushy';
export { getVersionUpgrade } from './offerUpgrade';
