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
  handleFollow: () => void;
}

/** What a shop live and an entertainment live put into the room that they share, running or as a replay. */
export interface RoomFace {
  record: LiveRecord;
  isGiftLive?: boolean;
  AnchorCard: ComponentType<AnchorCardProps>;
  firstInBar?: ReactNode;
  /** Sheets, which lie above all else. */
  children?: ReactNode;
}
