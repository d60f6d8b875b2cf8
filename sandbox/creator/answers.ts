import type { DataCenterDay } from '#/net/contract/creator';
import { encipher } from '../cipher';
import { main, page } from '../service';
import type { User } from '../world';
import { DAY, dayOf } from '../dates';
import { random } from '../random';

/** The same figures for the same day, in proportion to the creator's fame. */
function figuresOf({ info }: User, time: number): DataCenterDay {
  const { int } = random(info.ID + Math.floor(time / DAY));
  const [BrowseCount, AddFansCount, ReduceFansCount] = [int(80, 900), int(0, 40), int(0, 12)];
  const ages = Array.from({ length: 6 }, () => int(2, 60));
  const [young = 0, student = 0, twenties = 0, thirties = 0, forties = 0, older = 0] = ages;
  const fans = ages.reduce((sum, count) => sum + count, 0);
  const men = int(Math.floor(fans / 4), Math.floor(fans / 2));
  return {
    Day: dayOf(time),
    BrowseCount,
    BrowsingCount: int(20, BrowseCount),
    LikeCount: int(5, 120),
    CommentCount: int(0, 40),
    FansBrowseCount: int(10, Math.floor(BrowseCount / 2)),
    FansBrowsingCount: int(5, Math.floor(BrowseCount / 4)),
    AllFansCount: info.Fans,
    AddFansCount,
    ReduceFansCount,
    ActiveFansCount: int(0, Math.min(info.Fans, 400)),
    ManCount: men,
    WomanCount: fans - men - 2,
    UnknowSexCount: 2,
    AgeUnder18Count: young,
    Agebetween18And23Count: student,
    Agebetween24And30Count: twenties,
    Agebetween31And40Count: thirties,
    Agebetween41And50Count: forties,
    AgeOn50Count: older,
  };
}

const timeOf = (day: string) => Date.parse(`${day.slice(0, 4)}-${day.slice(4, 6)}-${day.slice(6)}T12:00:00`);

main('/UserHandler/DataCenter', ({ body, user, world }) => {
  const days = Math.round((timeOf(body.DayEnd) - timeOf(body.DayStart)) / DAY) + 1;
  return {
    Yesterday: figuresOf(user, world.now() - DAY),
    List: Array.from({ length: Math.max(0, days) }, (_, at) => figuresOf(user, timeOf(body.DayStart) + at * DAY)),
  };
});

main('/UserHandler/GetUserCredit', ({ body, user }) => ({ List: page(user.credits, body).items }));

main('/UserHandler/GetAuthURL', ({ body }) => ({ Data: encipher(body.URL) }));
