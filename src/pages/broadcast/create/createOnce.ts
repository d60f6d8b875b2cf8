import type { NewLive } from '#/net/contract/liveRooms';
import { createLive, getLive } from '#/net/endpoints/live';
import { isUnanswered } from '#/net/RequestError';

/** The last notice, as JSON, for which no response arrived. The service may have created it. */
let unanswered: string | undefined;

/**
 * Looks for an existing notice by its title and cover. The first page is enough, because the newest lives come first.
 */
async function findNotice({ theme, imageUrl, kind }: NewLive) {
  const { data = [] } = await getLive({ query: { pageNo: 1, pageSize: 10, kind }, showError: false });
  return data.find((live) => live.theme === theme && live.imageUrl === imageUrl);
}

/**
 * Creates a live. When a notice is sent again after a lost response, it first checks whether the notice already exists.
 */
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
