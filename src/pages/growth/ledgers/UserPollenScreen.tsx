import { RedPage, statusOf } from '#/components';
import { getUserHomePollen } from '#/net/endpoints/shop';
import { updatePollen } from '#/store/slices/userReducer';
import { useAppDispatch } from '#/store/store';
import { subtract } from '#/utils/figures/money';
import { useRequest } from '#/loading';
import { Balance } from './Balance';
import { PollenLedgerList } from './PollenLedgerList';
import { Totals } from './Totals';

/** The balance and history of the mall's reward coins. */
export default function UserPollenScreen() {
  const dispatch = useAppDispatch();
  const home = useRequest(async () => {
    const answer = await getUserHomePollen();
    dispatch(updatePollen(answer.consumable ?? 0));
    return answer;
  });
  const { consumable = 0, total = 0, locked = 0, list = [] } = home.value ?? {};

  return (
    <RedPage statusObj={statusOf(home)}>
      <Balance label="當前Pellu幣" value={consumable} />
      <Totals
        figures={[
          ['累計Pellu幣', total],
          ['已入賬', subtract(total, locked)],
          ['入賬中', locked],
        ]}
      />
      <PollenLedgerList listTitle="Pellu幣明細" first={list} />
    </RedPage>
  );
}
