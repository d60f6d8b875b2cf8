import type { CloudShare, NetworkDiskFile } from '#/net/contract/cloud';
import { CloudFileItem } from '../files/CloudFileItem';

interface CloudShareRowProps {
  item: CloudShare;
  checked: boolean;
  enableEdit: boolean;
  onClick: () => void;
}

const GONE = { Name: '文件已刪除', FileType: 'file', Size: 0, Thumbnail: '' } as NetworkDiskFile;

/** A shared file with the date of the share and the time until it expires. */
export const CloudShareRow = ({ item, onClick, ...state }: CloudShareRowProps) => (
  <CloudFileItem
    {...state}
    item={{ ...(item.NetworkDiskFile ?? GONE), UpdatedAt: item.CreateAt }}
    expireTime={item.ExpireTime}
    onChange={onClick}
    onOpen={onClick}
  />
);
