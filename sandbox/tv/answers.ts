import { sourceFor } from '../live/activityAnswers';
import { acknowledge, main, page } from '../service';
import { playbillOf } from './records';

main('/TVHandler/GetTV', ({ body, visitor, world }) => {
  const { ID, Title } = body.Conditions;
  const found = world.tvChannels.filter(
    (channel) => (!ID?.length || ID.includes(channel.ID)) && (!Title || channel.Title.includes(Title)),
  );
  const { items } = page(found, body);
  return { TVList: items.map((channel) => ({ ...channel, SourceURL: sourceFor(world, channel, visitor) })) };
});

main('/TVHandler/GetTVTurns', ({ body: { Condition } }) => ({ TVTurns: playbillOf(Condition.TVID, Condition.Date) }));

main('/TVHandler/TVStat', () => ({}));

acknowledge('/TVHandler/GetTVClassify', '/UserHandler/GetTVCategory', '/UserHandler/UpdateTVCategory');
