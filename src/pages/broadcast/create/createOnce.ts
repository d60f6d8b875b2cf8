import type { NewLive } from '#/net/contract/liveRooms';
import { createLive, getLive } from '#/net/endpoints/live';
import { isUnanswered } from '#/net/RequestError';

/** The last notice whose answer was lost, as JSON. It may exist. */
let unanswered: string | undefined;

/** The newest lives come first, and each cover has an address of its own. */
async function findNotice({ theme, imageUrl, kind }: NewLive) {
  const { data = [] } = await getLive({ query: { pageNo: 1, pageSize: 10, kind }, showError: false });
  return data.find((live) => live.theme === theme && live.imageUrl === imageUrl);
}

/** Creates a live. A notice that is sent again after a lost answer is looked for first, so that viewers see it once. */
export async function createOnce(body: NewLive): Promise<{ id: number }> {
  const key = JSON.stringify(body);
  const found = key === unanswered && (await findNotice(body));
  if (found) return found;
  try {
    return await createLive({ body, showError: false });
  } catch (failure) {
    if (body.isPredict && isUnanswered(failure)) unanswered = key;
    throw failure;
  }
}
