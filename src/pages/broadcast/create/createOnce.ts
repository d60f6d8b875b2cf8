import type { NewLive } from '#/net/contract/liveRooms';
import { createLive, getLive } from '#/net/endpoints/live';
import { isUnanswered } from '#/net/RequestError';

/** The last notice, as JSON, for which no response arrived. The service may have created it. */
let unanswered: string | undefined;

/** Looks for an existing notice by title and cover. It must be on the first page, which lists the newest lives. */
async function findNotice({ theme, imageUrl, kind }: NewLive) {
  const { data = [] } = await getLive({ query: { pageNo: 1, pageSize: 10, kind }, showError: false });
  return data.find((live) => live.theme === theme && live.imageUrl === imageUrl);
}

/** Creates a live. Before sending a notice again after a lost response, checks whether it already exists. */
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
