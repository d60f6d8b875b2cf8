import { nextShopID, refuse, shop } from '../service';
import { endLive, isOver, ownLive, pageOfLives, showLive } from './lives';
import { STATUS } from './samples';

shop('POST /c/live', ({ body, user, world }) => {
  const { theme, imageUrl, kind, categoryId, isPredict, predictTime, commentType = 1, sitemIds = [] } = body;
  if (!theme || !imageUrl) refuse(400, '請填寫標題並上傳封面');
  const id = nextShopID(world.lives);
  world.lives.unshift({
    id,
    kind,
    theme,
    imageUrl,
    categoryId,
    commentType,
    sitemIds,
    userId: user.info.ID,
    ...(isPredict ? { status: STATUS.notice, predictTime } : { status: STATUS.ready }),
    popularValue: 0,
    like: 0,
    pins: {},
    history: [],
  });
  return { id };
});

shop('GET /c/live', (visit) => {
  const { query, user, world } = visit;
  const own = world.lives.filter(({ userId, status }) => userId === user.info.ID && status !== STATUS.ready);
  const found = own.filter(({ kind }) => !query.kind || kind === Number(query.kind));
  return pageOfLives(found, visit);
});

shop('GET /c/live/:id', ({ params, user, world }) => showLive(world, ownLive(world, user, params.id), user));

shop('DELETE /c/live/:id', ({ params, user, world }) => {
  const live = ownLive(world, user, params.id);
  if (live.status === STATUS.living) refuse(400, '直播進行中，不能刪除');
  world.lives.splice(world.lives.indexOf(live), 1);
  return {};
});

const ANY_UNFINISHED = '0';

shop('GET /c/live/:id/url', ({ params, user, world }) => {
  const live =
    params.id === ANY_UNFINISHED
      ? world.lives.find(({ userId, status }) => userId === user.info.ID && status === STATUS.living)
      : ownLive(world, user, params.id);
  if (!live) return { isContinue: 0 };
  const streamId = `live-${live.id}`;
  const pushUrl = `rtmp://${new URL(world.url).hostname}/push/${streamId}`;
  return { id: live.id, streamId, pushUrl, isContinue: live.status === STATUS.living ? 1 : 0 };
});

shop('PUT /c/live/:id/start', ({ params, user, world }) => {
  const live = ownLive(world, user, params.id);
  if (isOver(live)) refuse(400, '直播已結束');
  // The user is the anchor now, so the sandbox must not simulate one.
  Object.assign(live, { status: STATUS.living, beginTime: live.beginTime ?? world.now(), isSample: false });
  return { id: live.id };
});

shop('PUT /c/live/:id/heartbeat', ({ params, user, world }) => ({ id: ownLive(world, user, params.id).id }));

shop('PUT /c/live/:id/end', ({ params, user, world }) => {
  endLive(world, ownLive(world, user, params.id));
  return {};
});
