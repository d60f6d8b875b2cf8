import { StyleSheet } from 'react-native';
import { buildConfig } from '#/config/buildConfig';
import { TencentVodPlayerView } from '#/features/player';

export default function HiddenPlayer() {
  return <TencentVodPlayerView paused mute source={{ url: buildConfig.WARM_UP_CLIP }} style={styles.hidden} />;
}

const styles = StyleSheet.create({ hidden: { position: 'absolute', zIndex: -1, width: 1, height: 1, opacity: 0 } });
