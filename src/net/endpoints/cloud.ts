import { main } from './endpoint';

export const getTencentCloudToken = main('/UserHandler/GetTcToken');
export const postGetAliyunToken = main('/UserHandler/GetAliyunToken');

/** Timeout in ms for the list of a cloud drive, which may hold thousands of files. */
const LISTING_TIMEOUT = 60_000;

export const getCloudFile = main('/UserHandler/GetNetworkDiskFile', LISTING_TIMEOUT);
export const createCloudFile = main('/UserHandler/CreateNetworkDiskFiles');
export const updateCloudFile = main('/UserHandler/UpdateNetworkDiskFiles');
export const deleteCloudFile = main('/UserHandler/DeleteNetworkDiskFiles');
export const getPlayUrl = main('/UserHandler/GetNetworkDiskPayURL');

export const getCloudShare = main('/UserHandler/GetNetworkDiskShare');
export const createCloudShare = main('/UserHandler/CreateNetworkDiskShare');
export const getMyCloudShare = main('/UserHandler/GetMyNetworkDiskShare');
export const getMyCloudShareById = main('/UserHandler/GetMyNetworkDiskShareByID');
export const updateMyCloudShare = main('/UserHandler/UpdateMyNetworkDiskShare');
export const deleteMyCloudShare = main('/UserHandler/DeleteMyNetworkDiskShare');
