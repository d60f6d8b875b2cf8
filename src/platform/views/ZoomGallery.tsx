import { type ReactElement, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gallery } from 'react-native-zoom-toolkit';
import { hearTapsAfterDrags } from './blockedClicks';

interface ZoomGalleryProps {
  pageCount: number;
  initialIndex: number;
  renderPage: (index: number) => ReactElement;
  onIndexChange: (index: number) => void;
}

/** Pages to swipe through, which can be zoomed by pinching and double tapping. */
export default function ZoomGallery({ pageCount, renderPage, ...rest }: ZoomGalleryProps) {
  const frame = useRef<View>(null);
  useEffect(() => hearTapsAfterDrags(frame.current), []);
  return (
    <View ref={frame} style={styles.frame}>
      <Gallery {...rest} data={[...Array(pageCount).keys()]} renderItem={renderPage} tapOnEdgeToItem={false} />
    </View>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1 } });
