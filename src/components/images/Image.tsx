import { createContext, use, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Picture, type PictureProps, type PictureSource } from '#/platform/views/Picture';
import { themeMap } from '#/theme';
import { fits, isOwnPicture, type ResizeMode, toPictureSource } from './pictureSource';
import { Reconnection } from './Reconnection';

export interface ImageProps extends Omit<PictureProps, 'source' | 'fit' | 'onLoad'> {
  src?: string | PictureSource;
  /** Alias of `src`, as React Native's own images call it. */
  source?: PictureSource;
  /** The style has to set a size; without one the picture is invisible. */
  style?: StyleProp<ViewStyle>;
  resizeMode?: ResizeMode;
  /** Address of a smaller version that has already been loaded. It is shown until the picture has come. */
  thumbnail?: string;
  /** Placeholder colour while the picture loads, and for good when loading fails. */
  backgroundColor?: string;
  /** Keeps the placeholder colour behind the loaded picture, which saves long lists a render for each picture. */
  keepsBackground?: boolean;
}

/** Whether the pictures inside may load. False leaves the connection to what the user is waiting for. */
export const MayLoadPictures = createContext(true);

export function Image({
  source,
  src = source,
  style,
  resizeMode = 'cover',
  thumbnail,
  backgroundColor = themeMap.$PageBg,
  keepsBackground,
  onError,
  ...rest
}: ImageProps) {
  const [loadedAddress, setLoadedAddress] = useState<string>();
  const [failedAddress, setFailedAddress] = useState<string>();
  const [attempt, setAttempt] = useState(0);
  const mayLoad = use(MayLoadPictures);
  // Lists of pictures that the services send as JSON may contain `null`.
  const picture = src == null ? undefined : toPictureSource(src);
  const address = typeof picture === 'object' ? picture.uri : undefined;
  // The app's own pictures need no loading. Others never count as loaded with `keepsBackground`, so the colour stays.
  const isLoaded = !!picture && (isOwnPicture(picture) || loadedAddress === address);

  function tryAgain() {
    setFailedAddress(undefined);
    setAttempt(attempt + 1);
  }
  return (
    <View style={[styles.frame, style, !isLoaded && { backgroundColor }]}>
      {thumbnail && !isLoaded && <Picture source={toPictureSource(thumbnail)} fit={fits[resizeMode]} />}
      {picture && mayLoad && (
        <Picture
          // A new key requests the picture again.
          key={attempt}
          {...rest}
          source={picture}
          fit={fits[resizeMode]}
          onLoad={keepsBackground ? undefined : () => setLoadedAddress(address)}
          onError={() => {
            setFailedAddress(address);
            onError?.();
          }}
        />
      )}
      {!!failedAddress && failedAddress === address && <Reconnection onConnected={tryAgain} />}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
