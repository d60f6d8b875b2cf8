import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { type Person, setSelectedPerson } from '#/store/slices/messageReducer';
import { useAppDispatch, useAppSelector } from '#/store/store';

/** The selected people; cleared when the user leaves the picker. */
export function useSelection() {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const selected = useAppSelector(({ messageReducer }) => messageReducer.selectedData);
  useEffect(() => {
    if (isFocused) return () => void dispatch(setSelectedPerson({ isClean: true }));
  }, [isFocused, dispatch]);

  const isSelected = ({ ID }: Person) => selected.some((one) => one.ID === ID);
  const change = (data: Person[]) => dispatch(setSelectedPerson({ data }));
  return {
    selected,
    isSelected,
    toggle(person: Person) {
      change(isSelected(person) ? selected.filter(({ ID }) => ID !== person.ID) : [...selected, person]);
    },
    /** Deselects the last person; the first `staying` people cannot be deselected. */
    removeLast(staying: number) {
      if (selected.length > staying) change(selected.slice(0, -1));
    },
  };
}
