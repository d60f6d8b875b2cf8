import {
  type Action,
  type ActionReducerMapBuilder,
  type CaseReducer,
  createReducer,
  type Reducer,
} from '@reduxjs/toolkit';

interface LaterCases<State> {
  addCase<Heard extends Action>(
    action: { type: string; (...args: never[]): Heard },
    change: CaseReducer<State, NoInfer<Heard>>,
  ): LaterCases<State>;
}

/**
 * A slice's reducer that takes further cases later. They stand beside their actions (`store/actions`), so they are
 * there before one of those can be dispatched, and the first code holds neither them nor their requests.
 */
export function openReducer<State extends object>(
  initialState: State,
  firstCases: (builder: ActionReducerMapBuilder<State>) => void = () => {},
) {
  const first = createReducer(initialState, firstCases);
  // One for each type: fast refresh runs a file of actions again.
  const later = new Map<string, Reducer<State>>();
  const laterCases: LaterCases<State> = {
    addCase({ type }, change) {
      later.set(
        type,
        createReducer(initialState, (builder) => builder.addCase(type, change)),
      );
      return laterCases;
    },
  };

  const reducer: Reducer<State> = (state, action) => {
    const next = first(state, action);
    return later.get(action.type)?.(next, action) ?? next;
  };
  return Object.assign(reducer, { addCases: (add: (builder: LaterCases<State>) => void) => add(laterCases) });
}
