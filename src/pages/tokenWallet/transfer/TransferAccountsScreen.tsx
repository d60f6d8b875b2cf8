import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Alert, FormCard, PageView, SubmitButton, Toast } from '#/components';
import { getCoinInfo, getCoinTotal, getUserWalletBalance, spendAtMain, useFreshWallet } from '#/features/payment';
import { useSysConfigValue } from '#/features/sysConfig';
import { useParams, useStackNavigation } from '#/navigation';
import type { CoinBill, TokenTransfer } from '#/net/contract/wallet';
import { getCoinBills, toWalletBSCTransfer } from '#/net/endpoints/wallet';
import { expectSuccess } from '#/net/returnCodes';
import { setDecorFitsSystemWindows } from '#/platform/device/systemWindows';
import { settleAll } from '#/platform/reportError';
import { KeyboardAwareScrollView } from '#/platform/views/keyboardViews';
import type { Deed } from '#/store/deeds';
import { useCoinTotals, useUserInfo } from '#/store/selectors';
import { useAppDispatch } from '#/store/store';
import { scaleStyle } from '#/theme';
import { getCurrencyItem, plainDecimal } from '#/utils/figures/money';
import { quietly } from '#/utils/notices';
import { isIncome } from '../bills/signedAmount';
import { getBalance, type TokenName } from '../tokens';
import { AddressField } from './AddressField';
import { AmountField } from './AmountField';
import { ModalAuthPassword } from './ModalAuthPassword';
import { faultOf } from './rules';
import { TokenField } from './TokenField';

/** Milliseconds until the password sheet and the keyboard have closed. */
const SENDING_PAUSE = 1000;

type Transfer = Pick<CoinBill, 'CoinType' | 'To'> & Pick<TokenTransfer, 'ToAmount'>;

/** A transfer of tokens. A new transaction with the same recipient shows that it has succeeded. */
const transferOf = ({ CoinType, ToAddress, ToAmount }: TokenTransfer): Deed<number | undefined, Transfer> => ({
  key: 'transfer',
  about: { CoinType, To: ToAddress.toLowerCase(), ToAmount },
  async read({ CoinType: coin, To }, before) {
    // Before a transfer, the first page is enough. Afterwards, `before` is the ID that was found then. If there is no
    // new transaction, that one must be found again, though it may have moved to a later page.
    let pages = 1;
    for (let Offset = 1; Offset <= pages; Offset += 1) {
      const body = { CoinType: coin, Offset, Limit: 100 };
      const { Data = [], TotalPage = 0 } = expectSuccess(await getCoinBills({ body, showError: false }));
      const last = Data.find((bill) => !isIncome(bill) && (bill.To || '').toLowerCase() === To);
      if (last) return last.ID;
      if (before) pages = TotalPage;
    }
    return undefined;
  },
});

/** Transfers tokens to a wallet address after asking for the security password. */
export default function TransferAccountsScreen() {
  const navigation = useStackNavigation();
  const dispatch = useAppDispatch();
  const { transferAddress = '', isToken } = useParams('TransferAccounts') ?? {};
  const hasPassword = useUserInfo().SetPayPassword;
  const totals = useCoinTotals();
  const config = useSysConfigValue('walletConfig');
  const statusObj = useFreshWallet(getCoinTotal, totals.BalanceBNB);
  useFreshWallet(getCoinInfo);

  const [token, setToken] = useState<TokenName>();
  const [address, setAddress] = useState(transferAddress);
  const [amount, setAmount] = useState('');
  const [isAskingPassword, setIsAskingPassword] = useState(false);

  // The param can change while the screen is open.
  const [givenAddress, setGivenAddress] = useState(transferAddress);
  if (transferAddress !== givenAddress) {
    setGivenAddress(transferAddress);
    setAddress(transferAddress);
  }

  // Without a token this is '0' as well, which disables the button.
  const available = plainDecimal(token && getBalance(totals, token));
  const { min, fee } = getCurrencyItem({ config, currency: token ?? '' });
  const minimum = min === undefined ? undefined : plainDecimal(min);

  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused) return;
    setDecorFitsSystemWindows(false);
    return () => setDecorFitsSystemWindows(true);
  }, [isFocused]);

  const handleGoBack = () => (isToken ? navigation.navigate('Token') : navigation.goBack());

  async function transfer(body: TokenTransfer) {
    const { status, earlier } = await spendAtMain(toWalletBSCTransfer, body, {
      name: '轉賬',
      once: transferOf(body),
      progress: '轉賬中...',
      reload: () => getCoinTotal(dispatch),
      delay: SENDING_PAUSE,
    });
    if (status !== 'paid') return;
    quietly(() => settleAll([getCoinTotal(dispatch), getUserWalletBalance({ isAction: true, dispatch })]));
    Toast.showSuccess(earlier ?? '轉賬成功');
    if (navigation.isFocused()) handleGoBack();
  }

  function handleConfirm() {
    const fault = faultOf({ token, address, amount, available, minimum });
    if (fault) return Toast.showInfo(fault);
    if (hasPassword) return setIsAskingPassword(true);
    Alert.alert('系統提示', '請先設置您的安全密碼', [
      { text: '取消', style: 'cancel' },
      { text: '設置', onPress: () => navigation.push('ResetPassword', { type: 1 }) },
    ]);
  }

  return (
    <PageView statusObj={statusObj} onBack={handleGoBack}>
      <KeyboardAwareScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        <FormCard>
          <TokenField
            token={token}
            onSelect={(chosen) => {
              setAmount('');
              setToken(chosen);
            }}
          />
          <AddressField address={address} onChange={setAddress} />
          <AmountField
            token={token}
            amount={amount}
            available={available}
            fee={fee === undefined ? '' : plainDecimal(fee)}
            minimum={minimum ?? ''}
            onChange={setAmount}
          />
        </FormCard>
      </KeyboardAwareScrollView>
      <SubmitButton disable={available === '0'} onPress={handleConfirm} />
      <ModalAuthPassword
        isVisible={isAskingPassword}
        onClose={() => setIsAskingPassword(false)}
        onConfirm={(PayPassword) =>
          token && transfer({ CoinType: token, PayPassword, ToAddress: address, ToAmount: amount })
        }
        onForget={() => navigation.push('ResetPassword', { type: 0 })}
      />
    </PageView>
  );
}

const styles = scaleStyle({ page: { padding: 24 } });
