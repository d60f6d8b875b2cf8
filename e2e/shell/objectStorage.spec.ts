import { HOUR } from '../../sandbox/durations';
import { expect, test } from '../helpers/app';
import { gate } from '../helpers/gate';

const KEY = 'videos/影片 1.mp4';
/** The size of a file that is uploaded in six parts of 1 MiB. */
const SIZE = 5 * 1024 ** 2 + 7;
/** The number of bytes that repeat in the file: a prime, so that no two parts are alike. */
const PERIOD = 251;

test('an interrupted upload of a large file goes on where it stopped', async ({ app, page, sandbox }) => {
  await app.signIn();
  // A part whose connection breaks is sent again at once.
  await page.route(/partNumber=2/, (route) => route.abort('internetdisconnected'), { times: 1 });
  const fourthPart = gate();
  sandbox.answer('PUT /cos/*', ({ query, usual }) =>
    query.partNumber === '4' ? fourthPart.opened.then(usual) : usual(),
  );
  const sent = () => sandbox.requests('PUT /cos/*').map(({ query }) => Number(query.partNumber));

  const uploads = await page.evaluateHandle(
    async ([cosPath, size, period]) => {
      const bytes = new Uint8Array(size).map((_, index) => index % period);
      const srcPath = URL.createObjectURL(new Blob([bytes]));
      const { objectStorage } = await workbench.services();
      await objectStorage.initToken();
      let task: { cancel(): void } | undefined;
      // Resolves with 'done', or after a failure with the ID by which the upload can go on.
      const upload = (uploadId?: string) =>
        new Promise<string>((resolve) => {
          let id = '';
          objectStorage
            .upload({
              srcPath,
              cosPath,
              uploadId,
              initMultipleUploadCallback: (given) => (id = given),
              successCallBack: () => resolve('done'),
              failCallBack: () => resolve(id),
            })
            .then((started) => (task = started));
        });
      return { upload, first: upload(), cancel: () => task?.cancel() };
    },
    [KEY, SIZE, PERIOD] as const,
  );
  await expect.poll(sent).toEqual([1, 2, 3, 4]);
  // The upload is cancelled during its fourth part, which may still arrive.
  const uploadId = await uploads.evaluate(({ first, cancel }) => {
    cancel();
    return first;
  });
  fourthPart.open();

  // The storage joins the parts, but its answer is lost.
  let isJoined = false;
  await page.route(/\?uploadId=/, async (route) => {
    if (isJoined || route.request().method() !== 'POST') return route.fallback();
    isJoined = true;
    await route.fetch();
    await route.abort('connectionreset');
  });
  const before = sent().length;
  expect(await uploads.evaluate(({ upload }, id) => upload(id), uploadId)).toBe('done');
  expect(Math.min(...sent().slice(before))).toBeGreaterThan(3);
  // One request begins the upload, and two join its parts.
  expect(sandbox.requests('POST /cos/*')).toHaveLength(3);

  const expected = Buffer.from(new Uint8Array(SIZE).map((_, index) => index % PERIOD));
  expect(sandbox.world.objects.get(KEY)?.content.equals(expected)).toBe(true);
});

test('old credentials are renewed silently; without new ones the upload fails', async ({ app, page, sandbox }) => {
  await app.signIn();
  const upload = () =>
    page.evaluate(async () => {
      const { objectStorage } = await workbench.services();
      return new Promise<string>((resolve) => {
        objectStorage.upload({
          srcPath: URL.createObjectURL(new Blob(['text'])),
          cosPath: 'subtitles/a.srt',
          successCallBack: () => resolve('done'),
          failCallBack: (clientError, serviceError) =>
            resolve(
              serviceError ? objectStorage.getCosXmlServiceErrorMessage(serviceError) : (clientError?.message ?? ''),
            ),
        });
      });
    });
  expect(await upload()).toBe('done');
  // The credentials last for half an hour.
  sandbox.advance(HOUR);
  expect(await upload()).toBe('done');
  expect(sandbox.requests('/UserHandler/GetTcToken')).toHaveLength(2);
  sandbox.advance(HOUR);
  sandbox.answer('/UserHandler/GetTcToken', { Code: 1001, Msg: '' });
  expect(await upload()).toBe('no credentials');
});
