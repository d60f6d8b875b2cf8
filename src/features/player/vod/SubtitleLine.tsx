import { useEffect, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { reportError } from '#/platform/reportError';
import { moderateScale } from '#/theme';
import { getFooterHeight } from '../constants';
import { type Cue, cueAt, parseCues } from './subtitles';

interface SubtitleLineProps {
  address: string;
  position: number;
  isFull: boolean;
  areBarsShown: boolean;
}

/**
 * The current subtitle. Renders nothing while the file is loading or missing, and never the subtitles of the previous
 * episode.
 */
export function SubtitleLine({ address, position, isFull, areBarsShown }: SubtitleLineProps) {
  const [file, setFile] = useState<{ address: string; cues: Cue[] }>();
  useEffect(() => {
    const abort = new AbortController();
    fetch(address, { signal: abort.signal })
      .then((response) => response.text())
      .then((content) => setFile({ address, cues: parseCues(content) }))
      .catch(reportError);
    return () => abort.abort();
  }, [address]);

  const cue = file?.address === address && cueAt(file.cues, position);
  if (!cue) return null;
  const bottom = areBarsShown ? getFooterHeight(isFull) : moderateScale(15);
  return <Text style={[styles.line, { bottom, fontSize: moderateScale(isFull ? 15 : 13) }]}>{cue.text}</Text>;
}

const styles = StyleSheet.create({
  line: {
    position: 'absolute',
    left: moderateScale(10),
    right: moderateScale(10),
    textAlign: 'center',
    color: '#fff',
    textShadowColor: '#000',
    textShadowOffset: { width: 1, height: 1 },
    textShadowRadius: 2,
  },
});
