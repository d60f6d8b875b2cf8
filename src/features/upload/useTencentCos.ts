import { useEffect } from 'react';
import { buildConfig } from '#/config/buildConfig';
import { ignoreError } from '#/platform/ignoreError';
import { TencentCosToken } from './tencentCosToken';
import { useIsShopLogin } from '#/store/logins';
import { uploadFile } from './uploadFile';

/** Completes with the public address of the uploaded file. */
const upload = ({ path, filePrefix = buildConfig.FILE_PREFIX }: { path: string; filePrefix?: string }) =>
  uploadFile({ path, folder: filePrefix });

/** Uploads picked files, with credentials renewed at every login. */
export function useTencentCos() {
  const isLogin = useIsShopLogin();
  useEffect(() => {
    if (isLogin) TencentCosToken.initToken().catch(ignoreError);
  }, [isLogin]);
  return { upload };
}
