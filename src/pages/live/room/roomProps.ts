import type { ComponentType, ReactNode } from 'react';
import type { LiveRecord } from '../useLiveRecord';

export interface AnchorCardProps {
  isVisible: boolean;
  onClose: () => void;
  userId: number;
  name: string;
  avatar: string | undefined;
  fansCount: number | undefined;
  popularValue: number | undefined;
  isFollow: boolean;
  /** Absent when the user may not follow the anchor. */
  handleFollow: (() => void) | undefined;
}

/** The props that the rooms of running lives and of replays share. */
export interface RoomProps {
  record: LiveRecord;
  isGiftLive?: boolean;
  AnchorCard: ComponentType<AnchorCardProps>;
  firstInBar?: ReactNode;
  /** Sheets that cover the room. */
  children?: ReactNode;
}
