import { BillPanel, ListAccountDetail, PageView } from '#/components';
import { type PageRequest, useInfinityList } from '#/loading';
import { getWithdraw } from '#/net/endpoints/wallet';
import { expectSuccess } from '#/net/returnCodes';
import { dialogColors, themeMap } from '#/theme';
import { handleMoneyConversion } from '#/utils/figures/money';
import { RecordItem, type RecordState } from '../components/RecordItem';

const PENDING = 1;
const REFUSED = 3;
const states: Partial<Record<number, RecordState>> = {
  [PENDING]: { text: '待審核', color: dialogColors.themeOrangeColor },
  2: { text: '已通過', color: themeMap.$Green },
  [REFUSED]: { text: '已拒絕', color: themeMap.$Primary },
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
        <ListAccountDetail
          {...records.listProps}
          renderItem={({ item: { Address, Amount, CreatedAt, Status, RefuseRemark } }) => (
            <RecordItem
              title={`${Address ? '錢包地址' : '銀行卡'}提現`}
              amount={`${handleMoneyConversion({ value: Amount })} HK$`}
              time={CreatedAt}
              // A record without a status counts as pending.
              state={states[Status || PENDING]}
              reason={Status === REFUSED && RefuseRemark ? `拒絕理由：${RefuseRemark}` : undefined}
            />
          )}
        />
      </BillPanel>
    </PageView>
  );
}
