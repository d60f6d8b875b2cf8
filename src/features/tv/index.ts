export { requestTvChannels } from './requestTvChannels';
