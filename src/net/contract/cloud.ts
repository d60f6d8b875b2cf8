import type { Call } from './call';

/** An entry of the cloud drive, a file or a folder. */
export interface NetworkDiskFile {
  ID: number;
  /** 0 at the root. */
  ParentID: number;
  Level: number;
  Name: string;
  FileType: 'folder' | 'image' | 'img' | 'video' | 'audio' | 'file';
  /** With its dot. */
  Suffix: string;
  /** Bytes. */
  Size: number;
  /** Addresses of the stored parts, joined with commas. */
  SignURL: string;
  /** 1 private key, 2 share key, else plain. */
  EncodeType: number;
  Thumbnail: string;
  /** Days. */
  SaveDay: number;
  /** Seconds. */
  UpdatedAt: number;
  Child?: NetworkDiskFile[];
}

export interface CloudInfo {
  PrivateKey: string;
  ShareKey: string;
  AllSize: number;
  UserLimit: number;
  VipLimit: number;
}

/** The whole tree, or all entries of one type. */
export type CloudListing = { UserID: 0; SortType: 1 } | { FileType: NetworkDiskFile['FileType'] };

export interface CloudCalls {
  /** `NetworkDiskFiles` is the JSON text of a list of `NetworkDiskFile`. */
  '/UserHandler/GetNetworkDiskFile': Call<CloudListing, CloudInfo & { NetworkDiskFiles?: string }>;
}
