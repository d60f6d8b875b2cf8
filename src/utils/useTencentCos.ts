import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { buildConfig } from '#/net/buildConfig';
import { TencentCosToken } from '#/net/tencentCosToken';
import type { RootState } from '#/store/store';
import { getLocalPath } from './files';
import { getFileNameByPath } from './mediaFiles';

interface UploadRequest {
  path: string;
  /** The folder in the storage. */
  filePrefix?: string;
}

/** Completes with the public address of the uploaded file. */
function upload({ path, filePrefix = buildConfig.FILE_PREFIX }: UploadRequest) {
  const cosPath = `${filePrefix}/${getFileNameByPath(path)}`;
  const address = `${TencentCosToken.tokenOptions.EoURL}/${cosPath}`;
  return new Promise<string>((resolve, reject) => {
    TencentCosToken.upload({
      srcPath: getLocalPath(path),
      cosPath,
      successCallBack: () => resolve(address),
      failCallBack: (clientError, serviceError) => reject(serviceError ?? clientError),
    });
  });
}

/** Uploads picked files, with credentials renewed at every login. */
export function useTencentCos() {
  const isLogin = useSelector((state: RootState) => state.userReducer.isLogin);
  useEffect(() => {
    if (isLogin) TencentCosToken.initToken();
  }, [isLogin]);
  return { upload };
}
