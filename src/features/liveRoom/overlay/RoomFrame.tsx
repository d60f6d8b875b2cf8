import { useIsFocused } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Image, Loading, PageView, statusOf, StatusView } from '#/components';
import { NavigationButtons } from '#/platform/device/navigationBar';
import { themeMap } from '#/theme';
import { useWatching } from '#/utils/hooks/useWatching';

interface RoomFrameProps {
  /** The request for the live's record; `cover` is shown until the record has loaded. */
  record: Parameters<typeof statusOf>[0] & { cover?: string };
  picture: ReactNode;
  /** Content over the video. */
  children: ReactNode;
}

/** The black page of a live room; it keeps the screen on. */
export function RoomFrame({ record, picture, children }: RoomFrameProps) {
  const isFocused = useIsFocused();
  useWatching(isFocused);
  const status = statusOf(record);
  const indicator = <Loading size="large" color={themeMap.$White} style={styles.loading} />;
  return (
    <PageView isBlack headerHide headerObj={{ barStyle: 'light-content' }} style={styles.page}>
      {isFocused && <NavigationButtons isOnBlack />}
      <View style={StyleSheet.absoluteFill}>
        {status && <Image src={record.cover} backgroundColor="#000" style={StyleSheet.absoluteFill} />}
        {status ? <StatusView {...status} LoadComponent={indicator} /> : picture}
      </View>
      {children}
    </PageView>
  );
}

const styles = StyleSheet.create({ page: { overflow: 'hidden' }, loading: { flex: 1 } });
