import { BillItem, ListAccountDetail } from '#/components';
import { useInfinityList } from '#/loading';
import type { MainPage } from '#/net/contract/call';
import type { CoinRecord } from '#/net/contract/wallet';
import { getUserIntegral, getUserOrlvane } from '#/net/endpoints/wallet';
import { expectSuccess } from '#/net/returnCodes';
import { formatDate } from '#/utils/time/dates';
import { inOrlvane } from './orlvane';

interface IncomeListProps {
  /** Called with today's income, which is part of each page's response. */
  incomeCallback: (today: number) => void;
}

interface RecordsProps extends IncomeListProps {
  request: (page: MainPage) => Promise<{ List?: CoinRecord[]; today: number | undefined }>;
  format: (amount: number) => string;
}

const INCOME = 1;
const AMOUNT_COLORS = ['#EE4A43', '#1987D3'] as const;

function Records({ request, format, incomeCallback }: RecordsProps) {
  const records = useInfinityList(
    async ({ query: { pageNo, pageSize } }) => {
      const { List, today } = await request({ Offset: pageNo, Limit: pageSize });
      incomeCallback(today ?? 0);
      return List;
    },
    // The service sends these records without IDs.
    { keyOf: () => undefined },
  );
  return (
    <ListAccountDetail
      {...records.listProps}
      renderItem={({ item: { Describe, CreateAt, Type, Amount = 0 } }) => (
        <BillItem
          title={Describe}
          time={formatDate(CreateAt)}
          colors={AMOUNT_COLORS}
          amount={(Type === INCOME ? '+' : '-') + format(Amount)}
        />
      )}
    />
  );
}

export const PointsIncomeList = ({ incomeCallback }: IncomeListProps) => (
  <Records
    incomeCallback={incomeCallback}
    format={String}
    request={async (body) => {
      const { List, TodayIntegral: today } = expectSuccess(await getUserIntegral({ body }));
      return { List, today };
    }}
  />
);

export const OrlvaneIncomeList = ({ incomeCallback }: IncomeListProps) => (
  <Records
    incomeCallback={incomeCallback}
    format={inOrlvane}
    request={async (body) => {
      const { List, TodayOrlvane: today } = expectSuccess(await getUserOrlvane({ body }));
      return { List, today };
    }}
  />
);
