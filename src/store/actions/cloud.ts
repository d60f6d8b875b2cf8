import { createAction } from '@reduxjs/toolkit';
import type { CloudListing, CloudUploadFile, CloudUploadPart, NetworkDiskFile } from '#/net/contract/cloud';
import { getCloudFile } from '#/net/endpoints/cloud';
import { parseAnswer } from '#/net/parseAnswer';
import { asyncAction } from '../asyncAction';
import { set } from '../changes';
import { omuReducer } from '../slices/omuReducer';

let listingsAsked = 0;

export const reduxCloudFiles = asyncAction(
  getCloudFile.path,
  async (request: { body: CloudListing } = { body: { UserID: 0, SortType: 1 } }) => {
    const order = (listingsAsked += 1);
    return { ...(await getCloudFile(request)), order };
  },
);
/** Replaces the files that wait for their upload. What is stored of others is forgotten. */
export const reduxCloudFilesUploading = createAction<CloudUploadFile[]>('REDUX_CLOUD_UPLOADING');
export const reduxCloudFilesParts = createAction<CloudUploadPart[]>('REDUX_CLOUD_PARTS');
export const reduxCloudFilesFinish = createAction<CloudUploadFile[]>('REDUX_CLOUD_FINISH');

/** Opens a folder of the drive. */
export const openCloudFolder = createAction<number>('OPEN_CLOUD_FOLDER');

/** The entries of a listing, which travel as a text within the answer. */
export const readFiles = (listing: string | undefined) => (parseAnswer(listing || '[]') ?? []) as NetworkDiskFile[];

const holds = (files: NetworkDiskFile[], id: number): boolean =>
  files.some(({ ID, Child = [] }) => ID === id || holds(Child, id));

omuReducer.addCases((builder) =>
  builder
    .addCase(openCloudFolder, set('cloudPageId'))
    .addCase(reduxCloudFiles.fulfilled, (state, { payload }) => {
      const { order, NetworkDiskFiles, PrivateKey, ShareKey, AllSize, UserLimit, VipLimit } = payload;
      // A late answer would bring back what has been moved or deleted since it was asked for.
      if (order < state.cloudListing) return state;
      const cloudFiles = readFiles(NetworkDiskFiles);
      return {
        ...state,
        cloudListing: order,
        cloudFiles,
        cloudInfo: { PrivateKey, ShareKey, AllSize, UserLimit, VipLimit },
        // A folder that was deleted elsewhere is closed.
        cloudPageId: holds(cloudFiles, state.cloudPageId) ? state.cloudPageId : 0,
      };
    })
    .addCase(reduxCloudFilesUploading, (state, { payload }) => ({
      ...state,
      cloudFilesUploading: payload,
      cloudFilesParts: state.cloudFilesParts?.filter((part) => payload.some(({ id }) => id === part.id)),
    }))
    .addCase(reduxCloudFilesParts, (state, { payload }) => ({ ...state, cloudFilesParts: payload }))
    .addCase(reduxCloudFilesFinish, (state, { payload }) => ({ ...state, cloudFilesFinish: payload })),
);
