import { BillPanel, ListAccountDetail, PageView } from '#/components';
import { type PageRequest, useInfinityList } from '#/loading';
import type { WithdrawalRecord } from '#/net/contract/wallet';
import { getWithdraw } from '#/net/endpoints/wallet';
import { expectSuccess } from '#/net/returnCodes';
import { dialogColors, themeMap } from '#/theme';
import { handleMoneyConversion } from '#/utils/figures/money';
import { RecordItem, type RecordState } from '../components/RecordItem';

const REFUSED = 3;
const states: Partial<Record<number, RecordState>> = {
  1: { text: '待審核', color: dialogColors.themeOrangeColor },
  2: { text: '已通過', color: themeMap.$Green },
  3: { text: '已拒絕', color: themeMap.$Primary },
  4: { text: '已打款', color: themeMap.$Green },
};

async function getWithdrawRecords({ query: { pageNo, pageSize } }: PageRequest) {
  const { Data, TotalCount } = expectSuccess(await getWithdraw({ body: { Offset: pageNo, Limit: pageSize } }));
  return { rows: Data, total: TotalCount };
}

export default function WithdrawalRecordsScreen() {
  const records = useInfinityList(getWithdrawRecords, { pageSize: 20, keyOf: ({ ID }) => ID });
  return (
    <PageView>
      <BillPanel>
        <ListAccountDetail {...records.listProps} renderItem={({ item }) => <Item record={item} />} />
      </BillPanel>
    </PageView>
  );
}

const Item = ({ record: { Address, Amount, CreatedAt, Status, RefuseRemark } }: { record: WithdrawalRecord }) => (
  <RecordItem
    title={`${Address ? '錢包地址' : '銀行卡'}提現`}
    amount={`${handleMoneyConversion({ value: Amount })} HK$`}
    time={CreatedAt}
    state={states[Status || 1]}
    reason={Status === REFUSED && RefuseRemark ? `拒絕理由：${RefuseRemark}` : undefined}
  />
);
