import type { NewsCategory } from '#/net/contract/items';
import { SortableGrid } from '#/platform/views/SortableGrid';
import type { ChannelGridProps } from './ChannelGrid';
import { ChannelTile, isFixed, TILES_IN_ROW } from './ChannelTile';

interface SortableChannelGridProps extends ChannelGridProps {
  isEditing: boolean;
  onDragStart: () => void;
  onDragEnd: (channels: NewsCategory[]) => void;
}

export default function SortableChannelGrid({ channels, isEditing, ...handlers }: SortableChannelGridProps) {
  return (
    <SortableGrid
      {...handlers}
      items={channels}
      columns={TILES_IN_ROW}
      keyOf={({ ID }) => String(ID)}
      isFixed={isFixed}
      renderItem={(channel) => <ChannelTile channel={channel} isRemovable={isEditing && !isFixed(channel)} />}
    />
  );
}
