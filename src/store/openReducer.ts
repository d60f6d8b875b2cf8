import { type ActionReducerMapBuilder, createReducer, type Reducer } from '@reduxjs/toolkit';

type Cases<State> = (builder: ActionReducerMapBuilder<State>) => void;

/**
 * A slice's reducer that takes further cases later. They stand beside their actions (`store/actions`), so they are
 * there before one of those can be dispatched, and the first code holds neither them nor their requests.
 */
export function openReducer<State extends object>(initialState: State, firstCases?: Cases<State>) {
  const parts: Reducer<State>[] = [];
  const addCases = (cases: Cases<State>) => void parts.push(createReducer(initialState, cases));
  if (firstCases) addCases(firstCases);

  const reducer: Reducer<State> = (state = initialState, action) =>
    parts.reduce((next, part) => part(next, action), state);
  return Object.assign(reducer, { addCases });
}
