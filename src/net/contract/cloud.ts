import type { Call, MainCounts, MainPage, UnusedCall } from './call';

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

/** A file that is being stored in the drive, or has been. */
export interface CloudUploadFile {
  id: string;
  path: string;
  type: 'image' | 'video' | 'audio' | 'file';
  fileName: string;
  /** Bytes. */
  fileSize: number;
  /** Without its dot. */
  fileSuffix: string;
  /** Address of the thumbnail. */
  preview?: string;
  /** Days. */
  saveDay: number;
  /** 1 private key, 2 share key. */
  encodeType: 1 | 2;
  /** The folder that it goes into; 0 for the root. */
  folderId: number;
  /** Its upload is tried again later. */
  hasFailed?: boolean;
}

/** A stored part, as the upload page reports it. */
export interface CloudUploadPart extends Omit<CloudUploadFile, 'path' | 'folderId' | 'hasFailed'> {
  status: 'done';
  /** Counted from 1. */
  part: number;
  totalPart: number;
  /** 1 for the last part. */
  lastPart: 0 | 1;
  /** Bytes. */
  partSize: number;
  /** Place of the file in the queue. */
  num: number;
  cid: string;
  result: { url: string };
}

/** All entries of one type, or the whole tree: 1 by time of change, 2 by name, 4 by size. */
export type CloudListing = { FileType: NetworkDiskFile['FileType'] } | { UserID?: 0; SortType: 1 | 2 | 4 };

/** A share link; times in seconds. */
export interface CloudShare {
  ID: number;
  CreateAt: number;
  ExpireTime: number;
  /** Asked for when the link is opened. */
  SharePassword: string;
  FileID: number;
  NetworkDiskFile?: NetworkDiskFile;
}

export interface CloudCalls {
  /** `NetworkDiskFiles` is the JSON text of a list of `NetworkDiskFile`. */
  '/UserHandler/GetNetworkDiskFile': Call<CloudListing, CloudInfo & { NetworkDiskFiles?: string }>;
  /** Returns the ids of the new entries in the order sent. */
  '/UserHandler/CreateNetworkDiskFiles': Call<{ NetworkDiskFiles: Partial<NetworkDiskFile>[] }, { IDs: number[] }>;
  /** Renames or moves entries. */
  '/UserHandler/UpdateNetworkDiskFiles': Call<{
    NetworkDiskFiles: (Pick<NetworkDiskFile, 'ID'> & Partial<NetworkDiskFile>)[];
  }>;
  '/UserHandler/DeleteNetworkDiskFiles': Call<{ IDs: number[] }>;
  '/UserHandler/CreateNetworkDiskShare': Call<
    { ID: number; expireTime: number },
    { Data: Pick<CloudShare, 'ID' | 'SharePassword' | 'ExpireTime'> }
  >;
  '/UserHandler/GetMyNetworkDiskShare': Call<MainPage, Partial<MainCounts> & { Data?: CloudShare[] }>;
  '/UserHandler/GetMyNetworkDiskShareByID': Call<
    { ID: number },
    { Data: CloudShare & { BrowseCount: number; DownloadCount: number } }
  >;
  '/UserHandler/UpdateMyNetworkDiskShare': Call<{ ID: number; ExpireTime: number }>;
  '/UserHandler/DeleteMyNetworkDiskShare': Call<{ IDs: number[] }>;
  '/UserHandler/GetNetworkDiskPayURL': Call<{ id: number }, { URL: string }>;

  '/UserHandler/GetAliyunToken': UnusedCall;
  '/UserHandler/GetNetworkDiskShare': UnusedCall;
}
