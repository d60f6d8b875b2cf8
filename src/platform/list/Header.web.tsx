import { Fragment } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { elementOf, type ListPart, partsOf } from './parts';

interface HeaderProps {
  header: ListPart;
  sticky: readonly number[];
  style: StyleProp<ViewStyle>;
}

/** A part is sticky only within its parent, which ends where the next one begins. The last one's parent is the list. */
export function Header({ header, sticky, style }: HeaderProps) {
  const parts = sticky.length > 0 && partsOf(header);
  if (!parts) return <View style={style}>{elementOf(header)}</View>;
  return (
    <>
      {parts.slice(0, sticky[0])}
      {sticky.map((position, index) => {
        const next = sticky[index + 1];
        const Parent = next === undefined ? Fragment : View;
        return (
          <Parent key={position}>
            <View style={styles.sticky}>{parts[position]}</View>
            {parts.slice(position + 1, next)}
          </Parent>
        );
      })}
    </>
  );
}

const styles = StyleSheet.create({
  sticky: { position: 'sticky', top: 0, zIndex: 1 } as object,
});
