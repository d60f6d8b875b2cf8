import type { CertificationForm } from '#/net/contract/liveRooms';
import { refuse, shop, type Visit } from '../service';

const UNDER_REVIEW = 1;
const CERTIFIED = 2;
const REJECTED = 3;

/** Milliseconds until an anchor's certification is approved. */
const REVIEW_TIME = 60_000;

shop('GET /c/live/authentication', ({ user, world }) => {
  const record = user.shop.liveAuthentication;
  const appliedAt = world.certificationTimes.get(user.info.ID);
  if (record?.status === UNDER_REVIEW && appliedAt && world.now() - appliedAt >= REVIEW_TIME) record.status = CERTIFIED;
  return record ?? {};
});

function apply({ body, user, world }: Visit<CertificationForm>) {
  user.shop.liveAuthentication = { ...body, status: UNDER_REVIEW };
  world.certificationTimes.set(user.info.ID, world.now());
  return {};
}

shop('POST /c/live/authentication', (visit) =>
  visit.user.shop.liveAuthentication ? refuse(400, '已提交過認證申請') : apply(visit),
);

shop('PUT /c/live/authentication', (visit) =>
  visit.user.shop.liveAuthentication?.status === REJECTED ? apply(visit) : refuse(400, '目前不能重新認證'),
);
