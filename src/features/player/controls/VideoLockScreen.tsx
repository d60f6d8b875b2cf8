import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { useUpdateEffect } from '#/utils/hooks/hooks';
import { getControlBarHeight } from '../constants';
import { BarButton } from './BarButton';
import { Presence } from './Presence';
import { useAutoHide } from './useAutoHide';

interface VideoLockScreenProps {
  barControlShow: boolean;
  betweenDistance: number;
}

/** The lock button in full screen, shown together with the controls. A locked player ignores touches. */
export function VideoLockScreen({ barControlShow, betweenDistance }: VideoLockScreenProps) {
  const [isLocked, setLocked] = useState(false);
  const [isShown, setShown] = useAutoHide(barControlShow);
  useUpdateEffect(() => setShown(barControlShow), [barControlShow]);

  return (
    <>
      {isLocked && (
        <Pressable
          role="button"
          aria-label="屏幕已鎖定"
          onPress={() => setShown(true)}
          style={StyleSheet.absoluteFill}
        />
      )}
      <Presence isShown={isShown} away={{ opacity: 0 }} style={[styles.button, { left: betweenDistance }]}>
        <BarButton
          isFull
          icon={isLocked ? 'lock' : 'lock-open'}
          label={isLocked ? '解鎖' : '鎖定'}
          iconSize={25}
          onPress={() => setLocked(!isLocked)}
        />
      </Presence>
    </>
  );
}

const styles = StyleSheet.create({
  button: { position: 'absolute', top: '50%', marginTop: -getControlBarHeight(true) / 2 },
});
