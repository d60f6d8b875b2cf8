import { useEffect } from 'react';
import { buildConfig } from '#/config/buildConfig';
import { ignoreError } from '#/platform/ignoreError';
import { TencentCosToken } from './tencentCosToken';
import { useAppSelector } from '#/store/store';
import { uploadFile } from './uploadFile';

/** Completes with the public address of the uploaded file. */
const upload = ({ path, filePrefix = buildConfig.FILE_PREFIX }: { path: string; filePrefix?: string }) =>
  uploadFile({ path, folder: filePrefix });

/** Uploads picked files, with credentials renewed at every login. */
export function useTencentCos() {
  const isLogin = useAppSelector(({ userReducer }) => userReducer.isLogin);
  useEffect(() => {
    if (isLogin) TencentCosToken.initToken().catch(ignoreError);
  }, [isLogin]);
  return { upload };
}
