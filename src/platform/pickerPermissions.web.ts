import type { Permission } from './permissions';

/** The browser's file dialog needs none. */
export const pickerPermissions: Permission[] = [];
