import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Content, LetterList, PressView } from '#/components';
import { setKeyboardPans } from '#/platform/views/keyboardViews';
import { useStackNavigation } from '#/navigation';
import { moderateScale, themeMap } from '#/theme';
import { PersonRow, ROW_HEIGHT } from './PersonRow';
import { SelectedStrip } from './SelectedStrip';
import { useConfirm } from './useConfirm';
import { usePicker } from './usePicker';

/** The screen for selecting people: for a new group, to invite into a group, or to remove from it. */
export default function SelectContactPersonScreen() {
  const navigation = useStackNavigation();
  const isFocused = useIsFocused();
  const [search, setSearch] = useState('');
  const picker = usePicker(search.trim());
  const { canConfirm, handleConfirmSelect } = useConfirm(picker);
  const { hasFailed, value, reload } = picker.source;

  useEffect(() => {
    if (!isFocused) return;
    setKeyboardPans(true);
    return () => setKeyboardPans(false);
  }, [isFocused]);

  return (
    <Content
      onBack={() => (picker.mode === 'create' || picker.group.isThere()) && navigation.goBack()}
      rightComponent={
        <PressView hitSlop={10} onPress={handleConfirmSelect}>
          <Text style={[styles.confirm, !canConfirm && styles.waiting]}>完成</Text>
        </PressView>
      }
    >
      <SelectedStrip selected={picker.selected} onSearch={setSearch} onRemoveLast={picker.removeLast} />
      <LetterList
        sections={picker.sections}
        rowHeight={ROW_HEIGHT}
        isLoading={picker.isLoading}
        hasFailed={hasFailed && !value}
        onRetry={reload}
        onRefresh={reload}
        keyExtractor={({ ID }) => String(ID)}
        renderItem={(person) => (
          <PersonRow
            person={person}
            isSelected={picker.isSelected(person)}
            isFixed={picker.isFixed(person)}
            onPress={() => picker.toggle(person)}
          />
        )}
      />
    </Content>
  );
}

const styles = StyleSheet.create({
  confirm: { fontSize: moderateScale(15), color: themeMap.$Primary },
  waiting: { color: '#bbb' },
});
