import type { ReactElement } from 'react';
import { Gallery } from 'react-native-zoom-toolkit';

interface ZoomGalleryProps {
  pageCount: number;
  initialIndex: number;
  renderPage: (index: number) => ReactElement;
  onIndexChange: (index: number) => void;
}

/** Pages to swipe through, which can be zoomed by pinching and double tapping. */
export default function ZoomGallery({ pageCount, renderPage, ...rest }: ZoomGalleryProps) {
  return <Gallery {...rest} data={[...Array(pageCount).keys()]} renderItem={renderPage} tapOnEdgeToItem={false} />;
}
