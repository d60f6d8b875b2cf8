import dayjs from 'dayjs';
import type { DataCenterDay } from '#/net/contract/creator';
import { encipher } from '../cipher';
import { DAY } from '../durations';
import { random } from '../random';
import { main, page } from '../service';
import type { User } from '../world';

/** A creator's number of fans some days ago. */
const fansBefore = ({ info }: User, days: number) => Math.round(info.Fans / (1 + days * 0.02));

/** A creator's statistics for one day, generated from its date. Days are given by their noon. */
function figuresOf(user: User, day: number, today: number): DataCenterDay {
  const { int } = random(user.info.ID + Math.floor(day / DAY));
  const partOf = (whole: number, low: number, high: number) => Math.round((whole * int(low, high)) / 100);
  const isWeekend = [0, 6].includes(new Date(day).getDay());
  const BrowseCount = isWeekend ? int(620, 780) : int(380, 560);
  const BrowsingCount = partOf(BrowseCount, 40, 52);
  const FansBrowseCount = partOf(BrowseCount, 18, 26);

  const daysAgo = Math.max(0, Math.round((today - day) / DAY));
  const AllFansCount = fansBefore(user, daysAgo);
  const ReduceFansCount = partOf(AllFansCount, 0, 1);

  const about = (usual: number) => int(usual - 4, usual + 4);
  const ages = {
    AgeUnder18Count: about(6),
    Agebetween18And23Count: about(22),
    Agebetween24And30Count: about(34),
    Agebetween31And40Count: about(24),
    Agebetween41And50Count: about(12),
    AgeOn50Count: about(7),
  };
  const readers = Object.values(ages).reduce((sum, count) => sum + count);
  const UnknowSexCount = int(1, 6);
  const ManCount = partOf(readers - UnknowSexCount, 38, 46);
  return {
    Day: dayjs(day).format('YYYYMMDD'),
    BrowseCount,
    BrowsingCount,
    LikeCount: partOf(BrowsingCount, 14, 22),
    CommentCount: partOf(BrowsingCount, 3, 8),
    FansBrowseCount,
    FansBrowsingCount: partOf(FansBrowseCount, 45, 60),
    AllFansCount,
    AddFansCount: AllFansCount - fansBefore(user, daysAgo + 1) + ReduceFansCount,
    ReduceFansCount,
    ActiveFansCount: partOf(AllFansCount, 20, 40),
    ManCount,
    WomanCount: readers - UnknowSexCount - ManCount,
    UnknowSexCount,
    ...ages,
  };
}

/** Noon of a day such as "20270131". Unlike midnight, it stays in its day when days are added over a clock change. */
const noonOf = (day: string) => Date.parse(`${day.slice(0, 4)}-${day.slice(4, 6)}-${day.slice(6)}T12:00:00`);

main('/UserHandler/DataCenter', ({ body, user, world }) => {
  const today = noonOf(dayjs(world.now()).format('YYYYMMDD'));
  const start = noonOf(body.DayStart);
  const days = Math.round((noonOf(body.DayEnd) - start) / DAY) + 1;
  return {
    Yesterday: figuresOf(user, today - DAY, today),
    List: Array.from({ length: Math.max(0, days) }, (_, index) => figuresOf(user, start + index * DAY, today)),
  };
});

main('/UserHandler/GetUserCredit', ({ body, user }) => ({ List: page(user.credits, body).items }));

main('/UserHandler/GetAuthURL', ({ body }) => ({ Data: encipher(body.URL) }));
