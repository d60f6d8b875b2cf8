import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Image, PressView } from '#/components';
import type { Resource } from '#/net/contract/hall';
import { prefersLessMotion } from '#/platform/device/lessMotion';
import { SwipePager } from '#/platform/views/SwipePager';
import { moderateScale, themeMap, verticalScale, windowWidth } from '#/theme';
import { useInterval } from '#/utils/hooks/hooks';
import { wideCoverOf } from '../programmeRules';
import { textOnPicture } from './HallItem';

const SLIDE_TIME = 5000;
/** Number of slides that simulate an endless loop: the same ones are repeated, starting in the middle. */
const PLACES = 400;
const FIRST_PLACE = PLACES / 2;

interface HallBannerProps {
  resources: readonly Resource[];
  active: boolean;
  onPress: (resource: Resource) => void;
}

export function HallBanner({ resources, active, onPress }: HallBannerProps) {
  const [place, setPlace] = useState(FIRST_PLACE);
  const [isFocused, setFocused] = useState(false);
  const { length } = resources;
  /** The slide at a place. Left of the first place it is negative, and `at` counts from the end. */
  const slideAt = (index: number) => (index - FIRST_PLACE) % length;
  const resourceAt = (index: number) => resources.at(slideAt(index))!;
  // The last place would have no neighbour on its right, so its slide is shown near the middle again.
  const next = place + 1 < PLACES - 1 ? place + 1 : FIRST_PLACE + slideAt(place + 1);

  // A slide that has the keyboard's focus stays, as the focus would leave with it.
  const isMoving = active && !isFocused && length > 1;
  // A swipe restarts the interval.
  useInterval(() => !prefersLessMotion() && setPlace(next), isMoving ? SLIDE_TIME : null, place);

  return (
    <View role="group" aria-label="精選" style={styles.banner}>
      <SwipePager
        horizontal
        pageSize={windowWidth}
        count={PLACES}
        index={place}
        isLocked={length < 2}
        onIndexChange={setPlace}
      >
        {[place - 1, place, place + 1].map((index) => {
          const resource = resourceAt(index);
          return (
            <View key={index} aria-hidden={index !== place} style={[styles.slide, { left: index * windowWidth }]}>
              <PressView
                bounce={false}
                onFocus={() => setFocused(true)}
                onBlur={() => setFocused(false)}
                onPress={() => onPress(resource)}
              >
                <Image src={wideCoverOf(resource)} style={styles.banner} />
                <Text numberOfLines={1} style={styles.name}>
                  {resource.Name}
                </Text>
              </PressView>
            </View>
          );
        })}
      </SwipePager>
      <View style={styles.dots}>
        {resources.map((resource) => (
          <View key={resource.ID} style={[styles.dot, resource === resourceAt(place) && styles.current]} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { width: windowWidth, height: verticalScale(150) },
  slide: { position: 'absolute', top: 0 },
  name: {
    ...textOnPicture,
    position: 'absolute',
    left: moderateScale(12),
    right: moderateScale(90),
    bottom: moderateScale(9),
    fontSize: moderateScale(15),
    fontWeight: '500',
  },
  dots: {
    position: 'absolute',
    right: moderateScale(12),
    bottom: moderateScale(16),
    flexDirection: 'row',
    gap: 5,
    pointerEvents: 'none',
  },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: '#fff' },
  current: { backgroundColor: themeMap.$Primary },
});
