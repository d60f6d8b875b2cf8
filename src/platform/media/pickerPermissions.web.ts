import type { Permission } from '../device/permissions';

/** The browser's file dialog needs no permissions. */
export const pickerPermissions: Permission[] = [];
