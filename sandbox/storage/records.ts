export interface Credentials {
  id: string;
  key: string;
  session: string;
  /** Milliseconds. */
  until: number;
}

export interface StoredObject {
  type: string;
  content: Buffer;
}

/** An upload in parts. It can be resumed until it is completed. */
export interface PartUpload {
  key: string;
  type: string;
  parts: Map<number, Buffer>;
}
