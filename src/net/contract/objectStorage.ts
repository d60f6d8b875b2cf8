import type { Call } from './call';

/*
 * The object storage speaks its own REST protocol below the bucket's address. Bodies of answers are XML.
 *
 * | request | answer |
 * | --- | --- |
 * | PUT /KEY | header ETag: the body's MD5 in quotes |
 * | GET /KEY, HEAD /KEY | the object; open to everybody |
 * | DELETE /KEY | 204 |
 * | POST /KEY?uploads | <InitiateMultipartUploadResult> with <UploadId> |
 * | PUT /KEY?partNumber=N&uploadId=ID | header ETag, as above; parts count from 1 |
 * | GET /KEY?uploadId=ID | <ListPartsResult> with a <Part> of <PartNumber>, <LastModified>, <ETag> and <Size> for each stored part |
 * | POST /KEY?uploadId=ID, <CompleteMultipartUpload> with a <Part> of <PartNumber> and <ETag> each | <CompleteMultipartUploadResult> with <ETag> |
 *
 * A refusal is <Error> with <Code>, <Message> and <RequestId>: 403 AccessDenied (wrong signature), 403 ExpiredToken,
 * 404 NoSuchUpload (also once the parts are joined), 400 InvalidPart (a part to join is missing), 400 InvalidDigest
 * (the body does not have the MD5 of the header Content-MD5).
 *
 * Each request carries `x-cos-security-token` (SessionToken) and `Authorization`:
 * q-sign-algorithm=sha1&q-ak=TmpSecretID&q-sign-time=T&q-key-time=T&q-header-list=&q-url-param-list=P&q-signature=S
 * T is START;END in seconds. P lists the query's names, lower case, sorted, joined by ";".
 * S is hmac(key, "sha1\nT\n" + sha1(request) + "\n"), key is hmac(TmpSecretKey, T), both HMAC-SHA1 in hex, and
 * request is the method in lower case, the decoded path, the query (name=value URI-encoded, sorted, joined by "&") and
 * an empty text, each followed by "\n".
 */

/** Temporary credentials for the storage bucket; times are in seconds or date texts. */
export interface StorageCredentials {
  Bucket: string;
  Region: string;
  /** Public base address of the bucket; an object's address is `EoURL`, a slash and its key. */
  EoURL: string;
  Endpoint: string;
  RoleSessionName: string;
  TmpSecretID: string;
  TmpSecretKey: string;
  SessionToken: string;
  StartTime: number | string;
  Expiration: string;
}

export interface ObjectStorageCalls {
  '/UserHandler/GetTcToken': Call<undefined, { Data?: StorageCredentials }>;
}

/** The `<Code>` of a refusal. */
export type StorageRefusal = 'AccessDenied' | 'ExpiredToken' | 'NoSuchUpload' | 'InvalidPart' | 'InvalidDigest';
