import { Text } from 'react-native';
import { BillPanel, ListAccountDetail } from '#/components';
import type { FanRecord } from '#/net/contract/shop';
import { ListFansItem } from './ListFansItem';
import { ledgerStyles } from './look';

/** The list of fans, which the service returns without paging. */
export const ComReport = ({ data }: { data: readonly FanRecord[] }) => (
  <BillPanel>
    <Text accessibilityRole="header" style={ledgerStyles.title}>
      我的粉絲
    </Text>
    <ListAccountDetail
      data={data}
      ListFooterComponent={null}
      renderItem={({ item: { name, numInvited, avatarUrl, new: isNew } }) => (
        <ListFansItem title={name} time={numInvited} avatar={avatarUrl} new={isNew} />
      )}
    />
  </BillPanel>
);
