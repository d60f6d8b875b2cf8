import { handleCountFormat } from './handleCountFormat';
import { trans } from './sysConfig';

const mockState = { omuReducer: { sysConfig: '' as string | { Key: string; Value: string }[] } };
jest.mock('#/store/store', () => ({ store: { getState: () => mockState } }));

test.each([
  [{ count: 999 }, 999],
  [{ count: '1500' }, '1.5千'],
  [{ count: '1500', thousand: false }, 1500],
  [{ count: 9999 }, '10千'],
  [{ count: 12345, thousand: false }, '1.23萬'],
  [{ count: 1e8 - 1 }, '10000萬'],
  [{ count: 3e8 }, '3億'],
  [{ count: 1e12 }, 1e12],
])('%j is shown as %p', (given, text) => expect(handleCountFormat(given)).toBe(text));

test('simplified characters follow the tables of the service', () => {
  expect(trans('软件')).toBe('软件');
  // A character that the table repeats follows its first entry, one without a counterpart stays.
  mockState.omuReducer.sysConfig = [
    { Key: 'jianti', Value: '软发软件' },
    { Key: 'fanti', Value: '軟發輭' },
  ];
  expect(trans('软件 发')).toBe('軟件 發');
});
