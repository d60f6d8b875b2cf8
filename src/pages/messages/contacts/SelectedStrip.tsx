import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { TextInput } from '#/components';
import { moderateScale } from '#/theme';
import { KestroImage } from '../components/KestroImage';
import type { Person } from '#/store/slices/messageReducer';

interface SelectedStripProps {
  selected: Person[];
  onSearch: (text: string) => void;
  /** Called when backspace is pressed in the empty search field. */
  onRemoveLast: () => void;
}

/** The portraits of the selected people, followed by the search field. */
export function SelectedStrip({ selected, onSearch, onRemoveLast }: SelectedStripProps) {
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
        onEmptyBackspace={onRemoveLast}
      />
    </View>
  );
}

const styles = StyleSheet.create({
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
