import type { ReactElement } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { Gallery } from 'react-native-zoom-toolkit';

interface ZoomGalleryProps {
  pageCount: number;
  initialIndex: number;
  renderPage: (index: number) => ReactElement;
  onIndexChange: (index: number) => void;
}

/** Pages to swipe through, each to be zoomed by pinch and double tap. */
export default function ZoomGallery({ pageCount, renderPage, ...rest }: ZoomGalleryProps) {
  return (
    <GestureHandlerRootView style={{ flex: 1 }}>
      <Gallery {...rest} data={[...Array(pageCount).keys()]} renderItem={renderPage} tapOnEdgeToItem={false} />
    </GestureHandlerRootView>
  );
}
