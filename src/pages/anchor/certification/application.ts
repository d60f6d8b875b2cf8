import type { CertificationForm, CertificationRecord } from '#/net/contract/liveRooms';
import { parseObj } from '#/utils/text/json';

/** For users who never applied, the service sends an empty record. */
export type CertificationInfo = Partial<CertificationRecord>;

export const STATUS = { underReview: 1, certified: 2, refused: 3, neverApplied: 4 };

const SEX_NOT_TOLD = 3;

/** The certification form's values; photos are held as addresses. */
export interface Application {
  name: string;
  sex: number;
  actualName: string;
  identity: string;
  /** The date of birth as a timestamp in ms. */
  born?: number;
  positiveImage?: string;
  negativeImage?: string;
  handIDCardImage?: string;
}

export function applicationOf({ name = '', identity = '', sex, info }: CertificationInfo): Application {
  const { actualName, born, positiveImage, negativeImage, handIDCardImage } = parseObj(info) as Partial<Application>;
  return {
    name,
    identity,
    sex: sex || SEX_NOT_TOLD,
    actualName: actualName ?? '',
    // A stored null would count as a chosen date.
    born: born ?? undefined,
    positiveImage,
    negativeImage,
    handIDCardImage,
  };
}

const REQUIRED: [field: keyof Application, message: string][] = [
  ['name', '請輸入昵稱'],
  ['identity', '請輸入身份證號碼'],
  ['actualName', '請輸入真實姓名'],
  ['born', '請選擇出生日期'],
  ['positiveImage', '請上傳身份證正面照'],
  ['negativeImage', '請上傳身份證反面照'],
  ['handIDCardImage', '請上傳手持身份證照片'],
];

/** The first error in the form: a required field that is empty. */
export const faultOf = (application: Application) =>
  REQUIRED.find(([field]) => !String(application[field] ?? '').trim())?.[1];

export function toBody({ sex, name, identity, born, actualName, ...photos }: Application): CertificationForm {
  const info = { born, actualName: actualName.trim(), ...photos };
  return { sex, name: name.trim(), identity: identity.trim(), info: JSON.stringify(info) };
}
