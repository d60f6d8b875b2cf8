import { shareAsync } from 'expo-sharing';

/** Opens the system's share sheet with a JPEG picture. */
export const shareImage = (address: string, title: string) =>
  shareAsync(address, { dialogTitle: title, mimeType: 'image/jpeg', UTI: 'public.jpeg' });
