import { StyleSheet } from 'react-native';
import { Image } from '#/components';
import { type FeedRow, isRoom } from '../feedSources';

/** All that is left of a page while another kind is selected. */
export function Still({ row }: { row: FeedRow }) {
  const picture = isRoom(row) ? row.coverUrl : row.poster;
  return <Image src={picture} resizeMode="contain" backgroundColor="#000" style={StyleSheet.absoluteFill} />;
}
