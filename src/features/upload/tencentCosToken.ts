import { isSuccess } from '#/net/returnCodes';
import { ignoreError } from '#/platform/ignoreError';
import type { ClientError, ServiceError, SessionCredential, Upload } from '#/platform/vendors/objectStorage';
import { notices } from '#/utils/notices';
import { buildConfig } from '#/config/buildConfig';
import type { StorageCredentials } from '#/net/contract/objectStorage';
import { getTencentCloudToken } from '#/net/endpoints/cloud';

/** The current credentials; their times are in epoch seconds. */
interface TokenOptions {
  Bucket: string;
  Region: string;
  /** Public base address of the bucket. */
  EoURL: string;
  SecretId: string;
  SecretKey: string;
  SecurityToken: string;
  StartTime: number;
  ExpiredTime: number;
}

const defaultOptions: TokenOptions = {
  Bucket: buildConfig.COS_BUCKET,
  Region: 'ap-hongkong',
  EoURL: buildConfig.COS_PUBLIC_URL,
  SecretId: '',
  SecretKey: '',
  SecurityToken: '',
  StartTime: 0,
  ExpiredTime: 0,
};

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

/** The initial credentials have no times, and do not count as expired. */
const isExpired = ({ StartTime, ExpiredTime }: TokenOptions) =>
  !!StartTime && !!ExpiredTime && Math.abs(StartTime - Date.now() / 1000) > Math.abs(ExpiredTime - StartTime);

async function fetchOptions() {
  const answer = await getTencentCloudToken();
  return isSuccess(answer) && answer.Data ? toOptions(answer.Data) : undefined;
}

const loadKit = async () => (await import('#/platform/vendors/objectStorage')).objectStorage;

/** Uploads files to the object storage, with temporary credentials from the main service. */
export const TencentCosToken = {
  tokenOptions: defaultOptions,

  /** Deletes the credentials; new ones are requested by the next transfer. */
  async initToken() {
    await this.forceInvalidationCredential();
    await this.initCosCredential();
  },

  async initCosCredential() {
    await this.initWithSessionCredential();
    await this.registerServer();
    await this.registerManger();
  },

  async forceInvalidationCredential() {
    this.tokenOptions = defaultOptions;
    (await loadKit()).forceInvalidationCredential();
  },

  async initWithSessionCredential() {
    (await loadKit()).initWithSessionCredential(async (): Promise<SessionCredential | undefined> => {
      const options = await fetchOptions().catch(ignoreError);
      if (!options) return undefined;
      this.tokenOptions = options;
      return {
        tmpSecretId: options.SecretId,
        tmpSecretKey: options.SecretKey,
        startTime: options.StartTime,
        expiredTime: options.ExpiredTime,
        sessionToken: options.SecurityToken,
      };
    });
  },

  async registerServer() {
    (await loadKit()).registerService(this.tokenOptions.Region, buildConfig.COS_URL);
  },

  async registerManger() {
    const settings = { multipartAbove: 2 * 1024 ** 2, partSize: 1024 ** 2 };
    (await loadKit()).registerTransferManager(this.tokenOptions.Region, settings);
  },

  async getManger() {
    const { Region } = this.tokenOptions;
    return (await loadKit()).getTransferManager(Region);
  },

  /** Starts an upload to the current bucket, which stays the same if the credentials are renewed meanwhile. */
  async upload(options: Omit<Upload, 'bucket'>) {
    const credentials = this.tokenOptions;
    const { Bucket: bucket } = credentials;
    const stateCallback: Upload['stateCallback'] = (state) => {
      if (state === 'FAILED' && isExpired(credentials)) this.offerRenewal();
      options.stateCallback?.(state);
    };
    try {
      // Initialised here if that has failed before, for example without a network when the screen opened.
      if (!(await this.getManger())) await this.initCosCredential();
      return (await this.getManger())!.upload({ ...options, bucket, stateCallback });
    } catch (error) {
      const { name, message } = error as Error;
      options.failCallBack?.({ name, message });
    }
  },

  /** Whether the credentials have expired and could not be renewed. */
  hasExpired() {
    return isExpired(this.tokenOptions);
  },

  offerRenewal() {
    notices.alert('系統提示', '上傳憑證已經失效，請手動刷新後重新上傳', [
      { text: '取消', style: 'cancel' },
      { text: '刷新', onPress: () => void this.initToken().catch(ignoreError) },
    ]);
  },

  getCosXmlClientErrorMessage: ({ name, message, details }: ClientError) =>
    `上传出错：errorCode=${name} message=${message} details=${details}`,

  getCosXmlServiceErrorMessage: (error: ServiceError) =>
    `上传出错：errorCode=${error.name} message=${error.message} statusCode=${error.statusCode}
     httpMsg=${error.httpMsg} requestId=${error.requestId} serviceName=${error.serviceName} details=${error.details}`,
};
