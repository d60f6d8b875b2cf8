import { Empty } from '#/components';

/** The tab's page of the screening hall. */
export function HallPage(_: { active: boolean }) {
  return <Empty />;
}
