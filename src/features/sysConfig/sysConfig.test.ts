import { handleCountFormat } from './handleCountFormat';
import { trans } from './sysConfig';

const mockState = { omuReducer: { sysConfig: '' as string | { Key: string; Value: string }[] } };
jest.mock('#/store/store', () => ({ store: { getState: () => mockState } }));

test.each([
  [() => handleCountFormat({ count: 999 }), 999],
  [() => handleCountFormat({ count: '1500' }), '1.5千'],
  [() => handleCountFormat({ count: '1500', thousand: false }), 1500],
  [() => handleCountFormat({ count: 9999 }), '10千'],
  [() => handleCountFormat({ count: 12345, thousand: false }), '1.23萬'],
  [() => handleCountFormat({ count: 1e8 - 1 }), '10000萬'],
  [() => handleCountFormat({ count: 3e8 }), '3億'],
  [() => handleCountFormat({ count: 1e12 }), 1e12],
])('%s is %p', (call, expected) => expect(call()).toBe(expected));

test('simplified characters follow the tables of the service', () => {
  expect(trans('软件')).toBe('软件');
  const tables = (fanti: string) => [
    { Key: 'jianti', Value: '软发软件' },
    { Key: 'fanti', Value: fanti },
  ];
  mockState.omuReducer.sysConfig = tables('軟發輭');
  expect(trans('软件 发')).toBe('軟件 發');
});
