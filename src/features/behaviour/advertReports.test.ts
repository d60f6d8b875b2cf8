import { getADById, postADStat } from '#/net/endpoints/system';
import { reportADInfo, reportVideoADInfo } from './advertReports';

jest.mock('#/net/endpoints/system', () => ({
  getADById: jest.fn(async () => ({})),
  postADStat: jest.fn(async () => ({})),
}));

test('adverts count only when there is something to count', () => {
  reportADInfo(0);
  reportVideoADInfo(3, 0);
  expect(getADById).not.toHaveBeenCalled();
  expect(postADStat).not.toHaveBeenCalled();
  reportVideoADInfo(3, 12.8);
  reportADInfo(3);
  expect(postADStat).toHaveBeenCalledWith({ body: { ID: 3, Type: 1, Data: 12 }, showError: false });
  expect(getADById).toHaveBeenCalledWith({ query: { ID: 3 }, showError: false });
});
