import { main } from './endpoint';

export const getCloudFile = main('/UserHandler/GetNetworkDiskFile');
