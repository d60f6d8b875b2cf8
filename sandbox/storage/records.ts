export interface Credentials {
  id: string;
  key: string;
  session: string;
  /** The expiry time in ms. */
  until: number;
}

export interface StoredObject {
  type: string;
  content: Buffer;
}

/** A multipart upload, which can be resumed until it is completed. */
export interface PartUpload {
  key: string;
  type: string;
  parts: Map<number, Buffer>;
}
