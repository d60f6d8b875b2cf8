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

/** What differs between the rooms of shop lives and those of entertainment lives. */
export interface RoomProps {
  record: LiveRecord;
  isGiftLive?: boolean;
  AnchorCard: ComponentType<AnchorCardProps>;
  firstInBar?: ReactNode;
  /** Sheets, drawn above the room. */
  children?: ReactNode;
}
