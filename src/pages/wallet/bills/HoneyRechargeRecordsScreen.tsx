import { BillPanel, ListAccountDetail, PageView } from '#/components';
import { type PageRequest, useInfinityList } from '#/loading';
import { getHoneyBills } from '#/net/endpoints/wallet';
import { expectSuccess } from '#/net/returnCodes';
import { themeMap } from '#/theme';
import { handleMoneyConversion } from '#/utils/figures/money';
import { RecordItem } from '../components/RecordItem';
import { INCOME } from './assets';

const DONE = { text: '已完成', color: themeMap.$Green };

async function getRechargeRecord({ query: { pageNo, pageSize } }: PageRequest) {
  const body = { Condition: { Kind: 'recharge', Type: INCOME } as const, Offset: pageNo, Limit: pageSize };
  const { Data, TotalCount } = expectSuccess(await getHoneyBills({ body }));
  return { rows: Data, total: TotalCount };
}

export default function HoneyRechargeRecordsScreen() {
  const records = useInfinityList(getRechargeRecord, { pageSize: 20, keyOf: ({ ID }) => ID });
  return (
    <PageView>
      <BillPanel>
        <ListAccountDetail
          {...records.listProps}
          renderItem={({ item: { Remark, Amount, CreatedAt } }) => (
            <RecordItem
              title={Remark || '充值金幣'}
              amount={`${handleMoneyConversion({ value: Amount })} 金幣`}
              time={CreatedAt}
              state={DONE}
            />
          )}
        />
      </BillPanel>
    </PageView>
  );
}
