import { createAction } from '@reduxjs/toolkit';
import { openReducer } from './openReducer';

test('a case that is added anew takes the place of the old one', () => {
  const raise = createAction('RAISE');
  const reducer = openReducer({ count: 0 });
  for (const step of [1, 10]) {
    reducer.addCases((builder) => builder.addCase(raise, ({ count }) => ({ count: count + step })));
  }
  expect(reducer(undefined, raise())).toEqual({ count: 10 });
});
