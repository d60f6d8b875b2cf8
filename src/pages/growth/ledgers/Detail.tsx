import { BillPanel, ListAccountDetail, TabBarSpace } from '#/components';
import type { DeductionRecord } from '#/net/contract/shop';
import type { InfinityList } from '#/loading';
import { ListItem } from './ListItem';
import { INCOME, type RecordType, SPENDING } from './useUserDeduction';

interface DetailProps {
  type: RecordType;
  records: InfinityList<DeductionRecord>;
  onChangeType: (type: RecordType) => void;
}

const TYPES = [INCOME, SPENDING] as const;

export const Detail = ({ type, records, onChangeType }: DetailProps) => (
  <BillPanel>
    <TabBarSpace
      tabs={['收入', '支出']}
      activeTab={TYPES.indexOf(type)}
      goToPage={(index) => onChangeType(TYPES[index] ?? INCOME)}
    />
    <ListAccountDetail
      key={type}
      {...records.listProps}
      onRefresh={undefined}
      renderItem={({ item }) => <ListItem item={item} />}
    />
  </BillPanel>
);
