import { pause } from '#/utils/time/pause';
import { HttpError } from './http';

const TRIES = 3;
/** In ms. */
const PAUSE = 2000;

/** Asks again when the line drops: for what must not be missing, such as what people have paid for. */
export async function insist<Answer>(request: () => Promise<Answer>, tries = TRIES): Promise<Answer> {
  try {
    return await request();
  } catch (failure) {
    const isLost = failure instanceof HttpError && !failure.response;
    if (!isLost || tries === 1) throw failure;
    await pause(PAUSE);
    return insist(request, tries - 1);
  }
}
