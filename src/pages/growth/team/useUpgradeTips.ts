import { Alert } from '#/components';
import { useStackNavigation } from '#/navigation';

/** Returns a function that tells the user how to get an invite code, with a button to the partner levels. */
export function useUpgradeTips(message: string) {
  const navigation = useStackNavigation();
  return () =>
    Alert.alert('溫馨提示', message, [{ text: '立即去升級', onPress: () => navigation.navigate('userUpgrade') }]);
}
