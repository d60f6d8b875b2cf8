import type { CloudUploadPart } from '#/net/contract/cloud';
import { getUploadProgress } from './uploadProgress';

test.each([
  [0, 10, 20],
  [1, 10, 20],
  [3, 10, 30],
  [1, 3, 33],
  [29, 100, 29],
  [4, 4, 100],
])('%i of %i parts are shown as %i %%', (uploaded, totalPart, percent) => {
  const parts = Array.from({ length: uploaded }, () => ({ id: 'a', totalPart }) as CloudUploadPart);
  expect(getUploadProgress([...parts, { id: 'b', totalPart: 2 } as CloudUploadPart], 'a')).toBe(percent);
});
