import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { setSelectedPerson } from '#/store/slices/messageReducer';
import { useAppDispatch, useAppSelector } from '#/store/store';
import { type Person, toPerson } from './people';

/** Who is picked. They are forgotten when the picker is left. */
export function useSelection() {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const selected = useAppSelector(({ messageReducer }) => messageReducer.selectedData).map(toPerson);
  useEffect(() => {
    if (isFocused) return () => void dispatch(setSelectedPerson({ isClean: true }));
  }, [isFocused, dispatch]);

  const isSelected = ({ key }: Person) => selected.some((one) => one.key === key);
  const change = (people: Person[]) => dispatch(setSelectedPerson({ data: people.map(({ record }) => record) }));
  return {
    selected,
    isSelected,
    toggle(person: Person) {
      change(isSelected(person) ? selected.filter(({ key }) => key !== person.key) : [...selected, person]);
    },
    /** The first ones stay. */
    removeLast(staying: number) {
      if (selected.length > staying) change(selected.slice(0, -1));
    },
  };
}
