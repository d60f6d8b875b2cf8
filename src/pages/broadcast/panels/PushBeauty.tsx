import { useState } from 'react';
import { Text, View } from 'react-native';
import { KestroSlider, TitleTabs } from '#/components';
import { Transition } from '#/platform/views/Transition';
import { scaleStyle, themeMap } from '#/theme';
import natural from '../assets/natural.svg';
import retouched from '../assets/retouched.svg';
import ruddy from '../assets/ruddy.svg';
import smooth from '../assets/smooth.svg';
import white from '../assets/white.svg';
import { FILTERS } from './filters';
import { LookRow } from './LookRow';
import { Panel, type PushPanelProps } from './Panel';

interface StrengthProps {
  value: number;
  maximumValue: number;
  step?: number;
  onRelease: (value: number) => void;
}

function Strength({ onRelease, ...slider }: StrengthProps) {
  return (
    <View style={styles.box}>
      <KestroSlider
        {...slider}
        accessibilityLabel="強度"
        trackHeight={4}
        thumbSize={20}
        thumbTintColor={themeMap.$Primary}
        maximumTrackTintColor={themeMap.$Divider}
        onTouchSliderEnd={onRelease}
      />
      <Text style={styles.text}>強度: {Math.floor(slider.value)}</Text>
    </View>
  );
}

/** The beauty effects. The first three are smoothing styles, of which only one can be active. */
const BEAUTIES = [
  { name: '光滑', icon: smooth, level: 4, at: (level: number) => ({ setBeautyStyle: 0, setBeautyLevel: level }) },
  { name: '自然', icon: natural, level: 4, at: (level: number) => ({ setBeautyStyle: 1, setBeautyLevel: level }) },
  { name: 'P圖', icon: retouched, level: 2, at: (level: number) => ({ setBeautyStyle: 2, setBeautyLevel: level }) },
  { name: '美白', icon: white, level: 4, at: (level: number) => ({ setWhitenessLevel: level }) },
  { name: '紅潤', icon: ruddy, level: 4, at: (level: number) => ({ setRuddyLevel: level }) },
];

const TOP_LEVEL = 9;
const FULL_FILTER = 10;

export function PushBeauty({ properties, onChange, ...panel }: PushPanelProps) {
  const [tab, setTab] = useState(0);
  const [chosenBeauty, setChosenBeauty] = useState<number>();
  const [filterIndex, setFilterIndex] = useState<number>();
  const [levels, setLevels] = useState(BEAUTIES.map(({ level }) => level));
  const isBeautyTab = tab === 0;

  // The first effect is marked from the start, but its slider is hidden until the user selects an effect or filter.
  const beautyIndex = chosenBeauty ?? 0;
  const hasChosen = chosenBeauty !== undefined || filterIndex !== undefined;

  function setLevel(level: number) {
    setLevels(levels.map((former, index) => (index === beautyIndex ? level : former)));
    onChange(BEAUTIES[beautyIndex]!.at(level));
  }

  function chooseFilter(index: number) {
    setFilterIndex(index);
    onChange({ setFilter: FILTERS[index]!.filter });
  }

  return (
    <Panel {...panel} label="美顏" title={<TitleTabs tabs={['美顏', '濾鏡']} activeTab={tab} goToPage={setTab} />}>
      <View key={tab} style={styles.page}>
        {isBeautyTab ? (
          <LookRow looks={BEAUTIES} index={beautyIndex} onSelect={setChosenBeauty} />
        ) : (
          <LookRow looks={FILTERS} index={filterIndex} onSelect={chooseFilter} />
        )}
        <Transition startsInPlace isThere={hasChosen} away={{ opacity: 0, translateX: -100 }} duration={300}>
          {isBeautyTab && hasChosen && (
            <Strength value={levels[beautyIndex]!} maximumValue={TOP_LEVEL} step={1} onRelease={setLevel} />
          )}
          {!isBeautyTab && !!properties.setFilter && (
            <Strength
              value={properties.setSpecialRatio * FULL_FILTER}
              maximumValue={FULL_FILTER}
              onRelease={(strength) => onChange({ setSpecialRatio: strength / FULL_FILTER })}
            />
          )}
        </Transition>
      </View>
    </Panel>
  );
}

const styles = scaleStyle({
  page: { height: 400, paddingTop: 20, gap: 30 },
  box: { paddingHorizontal: 70, gap: 10 },
  text: { textAlign: 'center', fontSize: 26, color: '$BlackM' },
});
