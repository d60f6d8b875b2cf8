/*
 * Lists the visibility options as radio buttons and hands the picked one to the screen that opened
 * it. The current choice arrives as a `type` in the route parameters, and the result leaves
 * through the `onConfirm` callback there. No local state is kept, because the first press already
 * ends the screen.
 */
import { ScrollView, Text, View } from 'react-native';
import { Icon, PageView, PressView } from '#/components';
import { getInitScopeList, type VisibilityScope } from '#/features/publishing';
import { useParams, useStackNavigation } from '#/navigation';
import { scalePx, scaleStyle, themeMap } from '#/theme';

/** The screen for choosing who can see a work. Selecting an option closes it. */
export default function ChooseShareScopeScreen() {
  const navigation = useStackNavigation();
  // Opened without parameters, the screen still works: `type` is undefined and there is no
  // callback to call.
  const { type, onConfirm } = useParams('chooseShareScope') ?? {};
  // The spread copies each option, so the objects from `getInitScopeList` are not changed. With
  // `type` 2, the option of type 2 is checked and the others are not.
  const scopes = getInitScopeList().map((scope) => ({ ...scope, isChecked: scope.type === type }));

  // The option passed on is the copy made above, so its `isChecked` tells what was selected when
  // the screen opened, not that it has just been picked.
  function changeOption(scope: VisibilityScope) {
    // The callback runs before the screen closes, so the opener has the new choice by the time it
    // shows again.
    onConfirm?.(scope);
    navigation.goBack();
  }
  return (
    <PageView isWhite>
      <ScrollView role="radiogroup">
        {scopes.map((scope) => (
          <PressView
            key={scope.type}
            accessibilityRole="radio"
            aria-checked={scope.isChecked}
            style={styles.row}
            onPress={() => changeOption(scope)}
          >
            <Icon
              name={scope.isChecked ? 'radio-button-checked' : 'radio-button-unchecked'}
              size={scalePx(40)}
              color={scope.isChecked ? themeMap.$Primary : themeMap.$BlackXL}
            />
            <View style={styles.texts}>
              <Text style={styles.label}>{scope.label}</Text>
              {scope.desc !== '' && <Text style={styles.description}>{scope.desc}</Text>}
            </View>
          </PressView>
        ))}
      </ScrollView>
    </PageView>
  );
}

/**
 * `minHeight` instead of a fixed height lets a row grow when its description wraps or the font is
 * large.
 */
const styles = scaleStyle({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 110,
    marginHorizontal: 30,
    borderBottomWidth: 1,
    borderBottomColor: '$Divider',
  },
  texts: { flex: 1, marginLeft: 24 },
  label: { fontSize: 30, color: '$BlackS' },
  description: { marginTop: 6, fontSize: 24, color: '$BlackL' },
});
