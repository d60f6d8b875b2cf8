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

/** Beauty effects with their default levels. Moving a slider applies its effect; the first three replace each other. */
const BEAUTIES = [
  { name: '光滑', icon: smooth, level: 4, change: (level: number) => ({ setBeautyStyle: 0, setBeautyLevel: level }) },
  { name: '自然', icon: natural, level: 4, change: (level: number) => ({ setBeautyStyle: 1, setBeautyLevel: level }) },
  { name: 'P圖', icon: retouched, level: 2, change: (level: number) => ({ setBeautyStyle: 2, setBeautyLevel: level }) },
  { name: '美白', icon: white, level: 4, change: (level: number) => ({ setWhitenessLevel: level }) },
  { name: '紅潤', icon: ruddy, level: 4, change: (level: number) => ({ setRuddyLevel: level }) },
];

const MAX_LEVEL = 9;
const MAX_FILTER_STRENGTH = 10;

export function PushBeauty({ properties, onChange, ...panel }: PushPanelProps) {
  const [tab, setTab] = useState(0);
  const [chosenBeauty, setChosenBeauty] = useState<number>();
  const [filterIndex, setFilterIndex] = useState<number>();
  const [changedLevels, setChangedLevels] = useState<Record<string, number>>({});
  const isBeautyTab = tab === 0;

  // The first effect is marked from the start, but its slider appears only once the user selects an effect or filter.
  const beautyIndex = chosenBeauty ?? 0;
  const beauty = BEAUTIES[beautyIndex]!;
  const level = changedLevels[beauty.name] ?? beauty.level;
  const hasChosen = chosenBeauty !== undefined || filterIndex !== undefined;

  function changeLevel(newLevel: number) {
    setChangedLevels({ ...changedLevels, [beauty.name]: newLevel });
    onChange(beauty.change(newLevel));
  }

  function chooseFilter(index: number) {
    setFilterIndex(index);
    onChange({ setFilter: FILTERS[index]!.filter });
  }

  return (
    <Panel {...panel} label="美顏" title={<TitleTabs tabs={['美顏', '濾鏡']} activeTab={tab} goToPage={setTab} />}>
      {/* The key lets each tab's row scroll to its own selection when it opens. */}
      <View key={tab} style={styles.page}>
        {isBeautyTab ? (
          <LookRow looks={BEAUTIES} selectedIndex={beautyIndex} onSelect={setChosenBeauty} />
        ) : (
          <LookRow looks={FILTERS} selectedIndex={filterIndex} onSelect={chooseFilter} />
        )}
        <Transition startsInPlace isThere={hasChosen} away={{ opacity: 0, translateX: -100 }} duration={300}>
          {/* Not only hidden by the `Transition`, since a transparent slider could still be moved. */}
          {isBeautyTab && hasChosen && (
            <Strength value={level} maximumValue={MAX_LEVEL} step={1} onRelease={changeLevel} />
          )}
          {!isBeautyTab && !!properties.setFilter && (
            <Strength
              value={properties.setSpecialRatio * MAX_FILTER_STRENGTH}
              maximumValue={MAX_FILTER_STRENGTH}
              onRelease={(strength) => onChange({ setSpecialRatio: strength / MAX_FILTER_STRENGTH })}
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
