import { useEffect } from 'react';
import { buildConfig } from '#/config/buildConfig';
import { reportError } from '#/platform/reportError';
import { useIsShopLogin } from '#/store/logins';
import { TencentCosToken } from './tencentCosToken';
import { uploadFile } from './uploadFile';

/** Uploads a file; resolves with its public address. */
const upload = ({ path, filePrefix = buildConfig.FILE_PREFIX }: { path: string; filePrefix?: string }) =>
  uploadFile({ path, folder: filePrefix });

/** For screens that upload files. Old credentials are deleted when the screen opens and after a login. */
export function useTencentCos() {
  const isLogin = useIsShopLogin();
  useEffect(() => {
    if (isLogin) TencentCosToken.initToken().catch(reportError);
  }, [isLogin]);
  return { upload };
}
