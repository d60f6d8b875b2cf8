import type { Permission } from '../device/permissions';

/** The browser's file dialog needs none. */
export const pickerPermissions: Permission[] = [];
