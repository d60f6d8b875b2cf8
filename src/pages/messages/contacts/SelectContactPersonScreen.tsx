import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Content, LetterList, PressView, TextInput } from '#/components';
import { useStackNavigation } from '#/navigation';
import { setKeyboardPans } from '#/platform/views/keyboardViews';
import type { Person } from '#/store/slices/messageReducer';
import { moderateScale, themeMap } from '#/theme';
import { KestroImage } from '../components/KestroImage';
import { PersonRow, ROW_HEIGHT } from './PersonRow';
import { useConfirm } from './useConfirm';
import { usePicker } from './usePicker';

interface SelectedStripProps {
  selected: Person[];
  onSearch: (text: string) => void;
  onSubmit: () => void;
  onRemoveLast: () => void;
}

/** The portraits of the selected people, followed by the search field. */
function SelectedStrip({ selected, onSearch, onSubmit, onRemoveLast }: SelectedStripProps) {
  const faces = useRef<ScrollView>(null);
  return (
    <View style={styles.strip}>
      <ScrollView
        ref={faces}
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.faces}
        onContentSizeChange={() => faces.current?.scrollToEnd()}
      >
        {selected.map(({ ID, chatID, portrait }) => (
          <KestroImage key={ID} userID={chatID} faceUrl={portrait} style={styles.face} />
        ))}
      </ScrollView>
      <TextInput
        placeholder="搜索"
        returnKeyType="search"
        style={styles.field}
        onChangeText={onSearch}
        onSubmitEditing={onSubmit}
        onEmptyBackspace={onRemoveLast}
      />
    </View>
  );
}

/** The screen for selecting people: for a new group, to invite into a group, or to remove from it. */
export default function SelectContactPersonScreen() {
  const navigation = useStackNavigation();
  const isFocused = useIsFocused();
  const [search, setSearch] = useState('');
  const picker = usePicker(search.trim());
  const { canConfirm, handleConfirmSelect } = useConfirm(picker);

  // Keeps the height of the list while the keyboard is open.
  useEffect(() => {
    if (!isFocused) return;
    setKeyboardPans(true);
    return () => setKeyboardPans(false);
  }, [isFocused]);

  function goBack() {
    if (picker.mode !== 'create' && !picker.group.checkMembership()) return;
    navigation.goBack();
  }

  return (
    <Content
      style={styles.page}
      onBack={goBack}
      rightComponent={
        // Never disabled, since a press also tells users that they no longer belong to the group.
        <PressView hitSlop={10} onPress={handleConfirmSelect}>
          <Text style={[styles.confirm, !canConfirm && styles.disabled]}>完成</Text>
        </PressView>
      }
    >
      <SelectedStrip
        selected={picker.selected}
        onSearch={setSearch}
        onSubmit={picker.searchNow}
        onRemoveLast={picker.removeLast}
      />
      <LetterList
        hasSmallTip
        sections={picker.sections}
        rowHeight={ROW_HEIGHT}
        isLoading={picker.isLoading}
        hasFailed={picker.hasFailed}
        onRetry={picker.reload}
        refreshing={picker.refreshing}
        onRefresh={picker.refresh}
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
  page: { backgroundColor: '#f4f5f7' },
  confirm: { fontSize: moderateScale(15), color: themeMap.$Primary },
  disabled: { color: '#bbb' },
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    height: moderateScale(56),
    paddingHorizontal: moderateScale(15),
    backgroundColor: '#fff',
  },
  faces: { flexGrow: 0, maxWidth: '80%' },
  face: {
    width: moderateScale(40),
    height: moderateScale(40),
    marginBottom: 0,
    marginRight: moderateScale(8),
    borderRadius: moderateScale(20),
  },
  field: { flex: 1, height: moderateScale(40), fontSize: moderateScale(14) },
});
