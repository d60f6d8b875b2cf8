import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { buildConfig } from '#/net/buildConfig';
import { TencentCosToken } from '#/net/tencentCosToken';
import type { RootState } from '#/store/store';
import { uploadFile } from './uploadFile';

/** Completes with the public address of the uploaded file. */
const upload = ({ path, filePrefix = buildConfig.FILE_PREFIX }: { path: string; filePrefix?: string }) =>
  uploadFile({ path, folder: filePrefix });

/** Uploads picked files, with credentials renewed at every login. */
export function useTencentCos() {
  const isLogin = useSelector((state: RootState) => state.userReducer.isLogin);
  useEffect(() => {
    if (isLogin) TencentCosToken.initToken().catch(() => {});
  }, [isLogin]);
  return { upload };
}
