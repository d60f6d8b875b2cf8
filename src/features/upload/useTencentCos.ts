import { useEffect } from 'react';
import { buildConfig } from '#/config/buildConfig';
import { ignoreError } from '#/platform/ignoreError';
import { TencentCosToken } from './tencentCosToken';
import { useIsShopLogin } from '#/store/logins';
import { uploadFile } from './uploadFile';

/** Returns the public address of the uploaded file. */
const upload = ({ path, filePrefix = buildConfig.FILE_PREFIX }: { path: string; filePrefix?: string }) =>
  uploadFile({ path, folder: filePrefix });

/** Uploads files. The credentials are renewed at each login. */
export function useTencentCos() {
  const isLogin = useIsShopLogin();
  useEffect(() => {
    if (isLogin) TencentCosToken.initToken().catch(ignoreError);
  }, [isLogin]);
  return { upload };
}
