import type { Call, MainCounts, MainPage, UnusedCall } from './call';

/** An entry of the cloud drive, a file or a folder. */
export interface NetworkDiskFile {
  ID: number;
  /** Id of the containing folder; 0 for the root. */
  ParentID: number;
  Level: number;
  Name: string;
  FileType: 'folder' | 'image' | 'img' | 'video' | 'audio' | 'file';
  /** File extension with its dot. */
  Suffix: string;
  /** File size in bytes. */
  Size: number;
  /** Addresses of the file's parts, separated by commas. */
  SignURL: string;
  /** Encryption: 1 with the private key, 2 with the share key, others none. */
  EncodeType: number;
  Thumbnail: string;
  /** Storage time in days. */
  SaveDay: number;
  /** Last change in epoch seconds. */
  UpdatedAt: number;
  Child?: NetworkDiskFile[];
}

/** The keys for the user's encrypted files, and the space used and allowed in bytes. */
export interface CloudInfo {
  PrivateKey: string;
  ShareKey: string;
  AllSize: number;
  UserLimit: number;
  VipLimit: number;
}

/** A file whose upload is pending, running or finished. */
export interface CloudUploadFile {
  id: string;
  path: string;
  type: 'image' | 'video' | 'audio' | 'file';
  fileName: string;
  /** File size in bytes. */
  fileSize: number;
  /** File extension without its dot. */
  fileSuffix: string;
  /** Address of the thumbnail. */
  preview?: string;
  /** Storage time in days. */
  saveDay: number;
  /** Encryption: 1 with the private key, 2 with the share key. */
  encodeType: 1 | 2;
  /** Id of the target folder; 0 for the root. */
  folderId: number;
  /** The upload has failed and will be retried. */
  hasFailed?: boolean;
}

/** An uploaded part of a file, as the upload page reports it. */
export interface CloudUploadPart extends Omit<CloudUploadFile, 'path' | 'folderId' | 'hasFailed'> {
  status: 'done';
  /** Number of the part, counted from 1. */
  part: number;
  totalPart: number;
  /** 1 for the file's last part. */
  lastPart: 0 | 1;
  /** Size of the part in bytes. */
  partSize: number;
  /** Number of the file in messages to and from the page. */
  num: number;
  cid: string;
  result: { url: string };
}

/** Lists all entries of one type, or the whole tree sorted by time of change (1), name (2) or size (4). */
export type CloudListing = { FileType: NetworkDiskFile['FileType'] } | { UserID?: 0; SortType: 1 | 2 | 4 };

/** A share link; its times are in epoch seconds. */
export interface CloudShare {
  ID: number;
  CreateAt: number;
  ExpireTime: number;
  SharePassword: string;
  FileID: number;
  NetworkDiskFile?: NetworkDiskFile;
}

export interface CloudCalls {
  /** `NetworkDiskFiles` is a JSON text with a list of `NetworkDiskFile`. */
  '/UserHandler/GetNetworkDiskFile': Call<CloudListing, CloudInfo & { NetworkDiskFiles?: string }>;
  /** Returns the ids of the new entries in the order of the request. */
  '/UserHandler/CreateNetworkDiskFiles': Call<{ NetworkDiskFiles: Partial<NetworkDiskFile>[] }, { IDs: number[] }>;
  /** Renames entries, or moves them to another folder. */
  '/UserHandler/UpdateNetworkDiskFiles': Call<{
    NetworkDiskFiles: (Pick<NetworkDiskFile, 'ID'> & Partial<NetworkDiskFile>)[];
  }>;
  '/UserHandler/DeleteNetworkDiskFiles': Call<{ IDs: number[] }>;
  '/UserHandler/CreateNetworkDiskShare': Call<
    { ID: number; expireTime: number },
    { Data: Pick<CloudShare, 'ID' | 'SharePassword' | 'ExpireTime'> }
  >;
  '/UserHandler/GetMyNetworkDiskShare': Call<MainPage, MainCounts & { Data?: CloudShare[] }>;
  '/UserHandler/GetMyNetworkDiskShareByID': Call<
    { ID: number },
    { Data: CloudShare & { BrowseCount: number; DownloadCount: number } }
  >;
  '/UserHandler/UpdateMyNetworkDiskShare': Call<{ ID: number; ExpireTime: number }>;
  '/UserHandler/DeleteMyNetworkDiskShare': Call<{ IDs: number[] }>;
  /** Returns the address at which a video can be played. */
  '/UserHandler/GetNetworkDiskPayURL': Call<{ id: number }, { URL: string }>;

  '/UserHandler/GetAliyunToken': UnusedCall;
  '/UserHandler/GetNetworkDiskShare': UnusedCall;
}
