import { buildConfig } from '#/config/buildConfig';
import type { StorageCredentials } from '#/net/contract/objectStorage';
import { getTencentCloudToken } from '#/net/endpoints/cloud';
import { isSuccess } from '#/net/returnCodes';
import { reportError } from '#/platform/reportError';
import type { ClientError, ServiceError, Upload } from '#/platform/vendors/objectStorage';
import { notices } from '#/utils/notices';

/** The storage's bucket and the credentials for it, whose times are in epoch seconds. */
const defaultOptions = {
  Bucket: buildConfig.COS_BUCKET,
  Region: 'ap-hongkong',
  /** Public base address of the bucket. */
  EoURL: buildConfig.COS_PUBLIC_URL,
  SecretId: '',
  SecretKey: '',
  SecurityToken: '',
  StartTime: 0,
  ExpiredTime: 0,
};

type TokenOptions = typeof defaultOptions;

const toSeconds = (date: string) => new Date(date).getTime() / 1000;

const toOptions = ({
  TmpSecretID,
  TmpSecretKey,
  SessionToken,
  StartTime,
  Expiration,
  ...rest
}: StorageCredentials) => ({
  ...rest,
  SecretId: TmpSecretID,
  SecretKey: TmpSecretKey,
  SecurityToken: SessionToken,
  StartTime: typeof StartTime === 'number' ? StartTime : toSeconds(StartTime),
  ExpiredTime: toSeconds(Expiration),
});

async function fetchOptions() {
  const answer = await getTencentCloudToken();
  return isSuccess(answer) && answer.Data ? toOptions(answer.Data) : undefined;
}

const loadStorage = () => import('#/platform/vendors/objectStorage');

/** Address of the bucket at the object storage. */
const addressOf = ({ Bucket, Region }: TokenOptions) =>
  buildConfig.COS_URL.replace('{bucket}', Bucket).replace('{region}', Region);

/** Uploads files to the object storage, with temporary credentials from the main service. */
export const TencentCosToken = {
  tokenOptions: defaultOptions,

  /** Deletes the credentials, which a logout keeps, so that the next user does not upload with them. */
  async initToken() {
    this.tokenOptions = defaultOptions;
    (await loadStorage()).forgetCredentials();
  },

  async provideCredentials() {
    const options = await fetchOptions().catch(reportError);
    if (!options) return undefined;
    this.tokenOptions = options;
    // Requests to the storage take the credentials under other names.
    return {
      tmpSecretId: options.SecretId,
      tmpSecretKey: options.SecretKey,
      startTime: options.StartTime,
      expiredTime: options.ExpiredTime,
      sessionToken: options.SecurityToken,
    };
  },

  /** Starts an upload to the current bucket, which stays the same if the credentials are renewed meanwhile. */
  async upload(options: Omit<Upload, 'bucket' | 'provideCredentials'>) {
    const bucket = addressOf(this.tokenOptions);
    try {
      const { uploadObject } = await loadStorage();
      return uploadObject({
        ...options,
        bucket,
        provideCredentials: () => this.provideCredentials(),
        stateCallback: (state) => {
          if (state === 'FAILED' && this.hasExpired()) this.offerRenewal();
          options.stateCallback?.(state);
        },
      });
    } catch (error) {
      const { name, message } = error as Error;
      options.failCallBack?.({ name, message });
    }
  },

  /** Deletes an uploaded file, without a message if that fails. */
  async deleteObject(key: string) {
    const file = { bucket: addressOf(this.tokenOptions), key, provideCredentials: () => this.provideCredentials() };
    await loadStorage()
      .then(({ deleteObject }) => deleteObject(file))
      .catch(reportError);
  },

  /** Whether the credentials have expired, or the clock is far behind. The initial ones have no times and never expire. */
  hasExpired() {
    const { StartTime, ExpiredTime } = this.tokenOptions;
    const lifetime = Math.abs(ExpiredTime - StartTime);
    return !!StartTime && !!ExpiredTime && Math.abs(Date.now() / 1000 - StartTime) > lifetime;
  },

  offerRenewal() {
    notices.alert('系統提示', '上傳憑證已經失效，請手動刷新後重新上傳', [
      { text: '取消', style: 'cancel' },
      { text: '刷新', onPress: () => void this.initToken().catch(reportError) },
    ]);
  },

  getCosXmlClientErrorMessage: ({ name, message, details }: ClientError) =>
    `上传出错：errorCode=${name} message=${message} details=${details}`,

  getCosXmlServiceErrorMessage: (error: ServiceError) =>
    `上传出错：errorCode=${error.name} message=${error.message} statusCode=${error.statusCode}` +
    `\n     httpMsg=${error.httpMsg} requestId=${error.requestId} serviceName=${error.serviceName} details=${error.details}`,
};
