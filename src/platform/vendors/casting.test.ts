import type * as real from './casting';

type Television = { id: string; name: string };

/** A phone in a network whose televisions answer one after another. */
const mockPhone = {
  report: (_: { list: Television[] }) => {},
  isSearching: false,
  playing: undefined as unknown,
};
jest.mock('expo', () => ({
  requireNativeModule: () => ({
    addListener: (_: 'onFound', listener: typeof mockPhone.report) => void (mockPhone.report = listener),
    search: async () => void (mockPhone.isSearching = true),
    endSearch: async () => void (mockPhone.isSearching = false),
    play: async (...film: unknown[]) => void (mockPhone.playing = film),
    stop: async () => void (mockPhone.playing = undefined),
  }),
}));

// The extension `.ts` is needed, or Jest would load the sandbox's version.
const { Lebo, LeboEvent } = jest.requireActual<typeof real>('./casting.ts');

const bedroom = { id: 'b', name: '睡房' };
const lounge = { id: 'a', name: '客廳' };
const told: (string[] | undefined)[] = [];
const open = () =>
  LeboEvent.addListener('onBrowseSuccess', ({ list }) => void told.push(list?.map(({ name }) => name)));

beforeEach(() => {
  jest.useFakeTimers();
  told.length = 0;
});

test('a search without an answer ends, and televisions that answer later are told', () => {
  const screen = open();
  Lebo.startBrowse();
  mockPhone.report({ list: [] });
  expect(told).toEqual([]);
  jest.runAllTimers();
  mockPhone.report({ list: [bedroom] });
  mockPhone.report({ list: [] });
  expect(told).toEqual([[], ['睡房'], []]);
  screen.remove();
  expect(mockPhone.isSearching).toBe(false);
});

test('the chosen television keeps its place in the list, and gets the film', () => {
  const screen = open();
  Lebo.startBrowse();
  mockPhone.report({ list: [bedroom] });
  mockPhone.report({ list: [lounge, bedroom] });
  mockPhone.report({ list: [] });
  mockPhone.report({ list: [lounge, bedroom] });
  expect(told.at(-1)).toEqual(['睡房', '客廳']);

  Lebo.startPlayMedia(0, 'https://films.example/1/index.m3u8?sign=mp4', 'VIDEO', 12.5, {});
  expect(mockPhone.playing).toEqual([
    'b',
    'https://films.example/1/index.m3u8?sign=mp4',
    'application/x-mpegURL',
    12.5,
  ]);
  Lebo.startPlayMedia(1, 'https://films.example/1.mp4', 'VIDEO', 0, {});
  expect(mockPhone.playing).toEqual(['a', 'https://films.example/1.mp4', 'video/mp4', 0]);
  Lebo.stopPlay();
  expect(mockPhone.playing).toBeUndefined();
  screen.remove();
});
