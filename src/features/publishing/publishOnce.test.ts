import type { ContentItem } from '#/net/contract/items';
import { RequestError } from '#/net/RequestError';
import { connectClient, LoginEndedError } from '#/net/session';
import { BOOKING_TIME, stateOfDeed } from '#/store/deeds';
import { reduxUserInfoKestro } from '#/store/slices/omuReducer';
import { store } from '#/store/store';
import { notices } from '#/utils/notices';
import { type CreateDraft, getCreateDraft, saveCreateDraft } from './createDrafts';
import { createItem, type Item, wasPublished } from './publishOnce';

/** The works stored by the mocked service. */
let mockItems: Partial<ContentItem>[] = [];
let mockLastID = 0;
/** What the mocked service does with a work; `publish` stores it and returns the answer. */
const mockCreate = jest.fn();

// Each pause of the code moves the fake clock.
jest.mock('#/platform/pause', () => ({
  pause: jest.advanceTimersByTimeAsync,
  inTime: (coming: Promise<unknown>) => coming,
}));
jest.mock('#/net/endpoints/creator', () => ({ createItems: mockSend }));
jest.mock('#/net/endpoints/items', () => ({
  // The service's lists omit the contents of works.
  getItems: async () => ({ List: mockItems.map((item) => ({ ...item, Content: undefined })) }),
  getItemByID: async ({ body }: { body: { ID: number } }) => ({ Item: mockItems.find(({ ID }) => ID === body.ID) }),
}));

async function mockSend({ body }: { body: { ItemsList: Item[] } }) {
  return mockCreate(() => {
    mockLastID += 1;
    mockItems = [{ ...body.ItemsList[0]!, ID: mockLastID }, ...mockItems];
    return { Code: 1000, List: [mockItems[0]] };
  });
}

const NO_ANSWER = new RequestError('no answer');

/** The answer to the next work is lost; the service publishes it some seconds later. */
const publishLate = (seconds: number) =>
  mockCreate.mockImplementationOnce((publish) => {
    setTimeout(publish, seconds * 1000);
    throw NO_ANSWER;
  });

const article = (Content: string): Item => ({
  Title: '離島一日遊',
  CategoryID: 1,
  CategoryKind: 5,
  Resources: [],
  Content,
});

const UNKNOWN = '暫時無法確認是否成功';

let draft: CreateDraft = { createTime: 0, category: 1, Content: 'file: 舊', Resources: [] };
function beginDraft() {
  draft = { ...draft, createTime: draft.createTime + 1 };
}

beforeEach(() => {
  jest.useFakeTimers();
  store.dispatch(reduxUserInfoKestro.fulfilled({ UserInfo: { ID: 1 } } as never));
  mockItems = [];
  mockCreate.mockReset().mockImplementation((publish) => publish());
  notices.alert = jest.fn();
  notices.showInfo = jest.fn();
  beginDraft();
});

test.each([0, 9, 20])(
  'a work that the service publishes %d s after its answer was lost is published only once',
  async (seconds) => {
    publishLate(seconds);
    const press = async () => (await createItem(draft, article('早'))).created?.ID;
    // The first press only waits for the time that the service normally needs.
    if (seconds * 1000 > BOOKING_TIME) await expect(press()).rejects.toThrow(UNKNOWN);
    expect([await press(), await press()]).toEqual([mockLastID, mockLastID]);
    expect(mockItems).toHaveLength(1);
  },
);

test.each([
  ['title', '晚', () => Promise.reject(NO_ANSWER)],
  ['title and text', '早', () => ({})],
])('a work that never arrived can be sent again, although an earlier one has its %s', async (_, text, fail) => {
  await createItem(draft, article('早'));
  beginDraft();
  mockCreate.mockImplementationOnce(fail);
  await expect(createItem(draft, article(text))).rejects.toThrow(UNKNOWN);
  expect(await wasPublished(draft)).toBe(false);
  expect((await createItem(draft, article(text))).created?.ID).toBe(mockLastID);
  expect(mockItems).toHaveLength(2);
});

test('a work that was changed after a lost answer is published as a second one only if the author agrees', async () => {
  publishLate(9);
  await expect(createItem(draft, article('早'))).rejects.toThrow(UNKNOWN);
  await jest.advanceTimersByTimeAsync(9000);
  await expect(createItem(draft, article('早晨'))).rejects.toMatchObject({ isTold: true });
  expect(notices.alert).toHaveBeenCalledTimes(1);
  expect(mockItems).toHaveLength(1);
  await createItem(draft, article('早晨'));
  expect(mockItems.map(({ Content }) => Content)).toEqual(['早晨', '早']);
});

test.each([
  [{}, true],
  // A text, not the address of a file, whose changes do not count.
  [{ Content: 'file: 新' }, false],
])('when a work is published late, its draft, changed by %j, is deleted: %s', async (changes, isDeleted) => {
  const stored = { ...draft, ...changes } as CreateDraft;
  const other = { createTime: 0 } as CreateDraft;
  await saveCreateDraft(1, stored);
  await saveCreateDraft(1, other);
  publishLate(9);
  await expect(createItem(draft, article('早'))).rejects.toThrow(UNKNOWN);
  expect(await wasPublished(draft)).toBe(false);
  await jest.advanceTimersByTimeAsync(9000);
  expect(await getCreateDraft(1)).toEqual(isDeleted ? [other] : [other, stored]);
});

test('a logout ends an attempt that waits for the last one, and the next user has no trace of it', async () => {
  let token = 'first';
  connectClient({ getToken: () => token });
  mockCreate.mockRejectedValueOnce(NO_ANSWER);
  await expect(createItem(draft, article('早'))).rejects.toThrow(UNKNOWN);
  const again = createItem(draft, article('早'));
  token = 'second';
  store.dispatch(reduxUserInfoKestro.fulfilled({ UserInfo: { ID: 2 } } as never));
  await expect(again).rejects.toThrow(LoginEndedError);
  expect(await stateOfDeed(`work:${draft.createTime}`)).toBeUndefined();
});

test.each([true, false])(
  'after the system ended the app, it is known whether a work was published: %s',
  async (isPublished) => {
    // The attempt ends with the app, so its answer never comes.
    await new Promise<void>((endApp) => {
      mockCreate.mockImplementationOnce((publish) => {
        if (isPublished) publish();
        endApp();
        return new Promise(() => {});
      });
      void createItem(draft, article('早'));
    });
    expect(await wasPublished(draft)).toBe(isPublished);
  },
);
