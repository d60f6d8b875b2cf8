import { Platform } from 'react-native';
import type { Permission } from '../device/permissions';

/** Permissions that Android requires before a picker opens; iOS asks by itself. */
export const pickerPermissions: Permission[] =
  Platform.OS === 'ios' ? [] : ['writeExternalStorage', 'readExternalStorage', 'camera'];
