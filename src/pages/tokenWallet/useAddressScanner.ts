import { Toast } from '#/components';
import { useStackNavigation } from '#/navigation';
import { store } from '#/store/store';
import { toRequestCameraPermissions } from '#/utils/app/deviceServices';

/** Returns a function that scans a wallet address. The scanner is still open when `onAddress` is called. */
export function useAddressScanner(onAddress: (address: string) => void) {
  const navigation = useStackNavigation();

  function handleQrCodeCallback(text: string) {
    // Read after the scan, as the user's own address may load while the scanner is open.
    const { BscAddress: ownAddress } = store.getState().walletReducer.coinRechargeInfo;
    if (text.startsWith('0x') && text !== ownAddress) onAddress(text);
    else Toast.showInfo('無效的轉賬地址');
  }
  const openScanner = () => navigation.navigate('scanQR', { callback: handleQrCodeCallback });
  return () => toRequestCameraPermissions({ callback: openScanner });
}
