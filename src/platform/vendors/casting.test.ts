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
const stream = 'https://films.example/1/index.m3u8?sign=mp4';

/** The names in each list that the screen has got. */
const lists: (string[] | undefined)[] = [];
const openScreen = () =>
  LeboEvent.addListener('onBrowseSuccess', ({ list }) => void lists.push(list?.map(({ name }) => name)));

jest.useFakeTimers();
beforeEach(() => void (lists.length = 0));

test('a search that finds nothing ends with an empty list, and televisions found later still appear', () => {
  const screen = openScreen();
  Lebo.startBrowse();
  mockPhone.report({ list: [] });
  expect(lists).toEqual([]);
  jest.runAllTimers();
  mockPhone.report({ list: [bedroom] });
  mockPhone.report({ list: [] });
  expect(lists).toEqual([[], ['睡房'], []]);
  screen.remove();
  expect(mockPhone.isSearching).toBe(false);
});

test('televisions keep their places in the list', () => {
  const screen = openScreen();
  mockPhone.report({ list: [bedroom] });
  mockPhone.report({ list: [lounge, bedroom] });
  mockPhone.report({ list: [] });
  mockPhone.report({ list: [lounge, bedroom] });
  expect(lists.at(-1)).toEqual(['睡房', '客廳']);
  screen.remove();
});

test('the television at the chosen place of the list gets the film', () => {
  mockPhone.report({ list: [bedroom] });
  mockPhone.report({ list: [lounge, bedroom] });
  Lebo.startPlayMedia(0, stream, 'VIDEO', 12.5, {});
  expect(mockPhone.playing).toEqual(['b', stream, 'application/x-mpegURL', 12.5]);
  Lebo.startPlayMedia(1, 'https://films.example/1.mp4', 'VIDEO', 0, {});
  expect(mockPhone.playing).toEqual(['a', 'https://films.example/1.mp4', 'video/mp4', 0]);
  Lebo.stopPlay();
  expect(mockPhone.playing).toBeUndefined();
});
