import type { CloudShare, NetworkDiskFile } from '#/net/contract/cloud';
import { BEACH_TAKE, takeClip } from '../film';
import { acknowledge, listed, main, nextID, refuse } from '../service';
import type { User } from '../world';

const GIGABYTE = 1024 ** 3;

const fileOf = ({ files }: User, id: number) => files.find(({ ID }) => ID === id) ?? refuse(1001, '文件不存在');

/** How files are sorted, by `SortType`. */
const COMPARISONS: Record<number, (a: NetworkDiskFile, b: NetworkDiskFile) => number> = {
  1: (a, b) => b.UpdatedAt - a.UpdatedAt,
  2: (a, b) => a.Name.localeCompare(b.Name, 'zh-Hant'),
  4: (a, b) => b.Size - a.Size,
};

const treeOf = (files: NetworkDiskFile[], parent = 0): NetworkDiskFile[] =>
  files.filter(({ ParentID }) => ParentID === parent).map((file) => ({ ...file, Child: treeOf(files, file.ID) }));

main('/UserHandler/GetNetworkDiskFile', ({ body, user }) => {
  const { files, info } = user;
  const found =
    'FileType' in body
      ? files.filter(({ FileType }) => FileType === body.FileType)
      : treeOf([...files].sort(COMPARISONS[body.SortType]));
  return {
    NetworkDiskFiles: JSON.stringify(found),
    PrivateKey: user.cloudKeys.private,
    ShareKey: user.cloudKeys.share,
    AllSize: files.reduce((sum, { Size }) => sum + Size, 0),
    UserLimit: 10 * GIGABYTE,
    VipLimit: (info.Level === 2 ? 100 : 50) * GIGABYTE,
  };
});

main('/UserHandler/CreateNetworkDiskFiles', ({ body, user, world }) => {
  const created = body.NetworkDiskFiles.map((asked, index): NetworkDiskFile => ({
    ParentID: 0,
    Level: 1,
    Name: '',
    FileType: 'file',
    Suffix: '',
    Size: 0,
    SignURL: '',
    EncodeType: 0,
    Thumbnail: '',
    SaveDay: 0,
    ...asked,
    ID: nextID(user.files) + index,
    UpdatedAt: Math.floor(world.now() / 1000),
  }));
  user.files.push(...created);
  return { IDs: created.map(({ ID }) => ID) };
});

main('/UserHandler/UpdateNetworkDiskFiles', ({ body, user, world }) => {
  for (const changes of body.NetworkDiskFiles) {
    Object.assign(fileOf(user, changes.ID), changes, { UpdatedAt: Math.floor(world.now() / 1000) });
  }
  return {};
});

/** The IDs of a folder and everything inside it. */
const idsWithin = (files: NetworkDiskFile[], id: number): number[] => [
  id,
  ...files.filter(({ ParentID }) => ParentID === id).flatMap(({ ID }) => idsWithin(files, ID)),
];

main('/UserHandler/DeleteNetworkDiskFiles', ({ body, user }) => {
  const gone = new Set(body.IDs.flatMap((id) => idsWithin(user.files, id)));
  user.files = user.files.filter(({ ID }) => !gone.has(ID));
  user.shares = user.shares.filter(({ FileID }) => !gone.has(FileID));
  return {};
});

main('/UserHandler/CreateNetworkDiskShare', ({ body, user, world }) => {
  const share: CloudShare = {
    // Share IDs are unique among all users, because a share's address does not contain its owner.
    ID: nextID(world.users.flatMap(({ shares }) => shares)),
    CreateAt: Math.floor(world.now() / 1000),
    ExpireTime: body.expireTime,
    SharePassword: Math.random().toString(36).slice(2, 6).toUpperCase(),
    FileID: body.ID,
    NetworkDiskFile: fileOf(user, body.ID),
  };
  user.shares.unshift(share);
  return { Data: share };
});

const shareOf = ({ shares }: User, id: number) => shares.find(({ ID }) => ID === id) ?? refuse(1001, '分享不存在');

main('/UserHandler/GetMyNetworkDiskShare', ({ body, user }) => listed(user.shares, body));
main('/UserHandler/GetMyNetworkDiskShareByID', ({ body, user }) => ({
  Data: { ...shareOf(user, body.ID), BrowseCount: 12, DownloadCount: 3 },
}));
main('/UserHandler/UpdateMyNetworkDiskShare', ({ body, user }) => {
  shareOf(user, body.ID).ExpireTime = body.ExpireTime;
  return {};
});
main('/UserHandler/DeleteMyNetworkDiskShare', ({ body, user }) => {
  user.shares = user.shares.filter(({ ID }) => !body.IDs.includes(ID));
  return {};
});

main('/UserHandler/GetNetworkDiskPayURL', ({ body, user, world }) => {
  const { Thumbnail } = fileOf(user, body.id);
  // A sample video lies beside its thumbnail (see `fillCloudDrive`). Uploaded ones play the beach.
  const isSample = Thumbnail.startsWith(`${world.url}/media/`);
  return { URL: isSample ? Thumbnail.replace(/jpg$/, 'mp4') : takeClip(world.url, BEACH_TAKE, 0).address };
});

acknowledge('/UserHandler/GetAliyunToken', '/UserHandler/GetNetworkDiskShare');
