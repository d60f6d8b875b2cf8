import { Toast } from '#/components';
import { useStackNavigation } from '#/navigation';
import { store } from '#/store/store';
import { toRequestCameraPermissions } from '#/utils/app/deviceServices';

/** Returns a function that scans a wallet address. The scanner is still open when `onAddress` is called. */
export function useAddressScanner(onAddress: (address: string) => void) {
  const navigation = useStackNavigation();

  function handleQrCodeCallback(text: string) {
    const { BscAddress } = store.getState().walletReducer.coinRechargeInfo;
    if (text.startsWith('0x') && text !== BscAddress) onAddress(text);
    else Toast.showInfo('無效的轉賬地址');
  }
  return () =>
    toRequestCameraPermissions({
      callback: () => navigation.navigate('scanQR', { callback: handleQrCodeCallback }),
    });
}
