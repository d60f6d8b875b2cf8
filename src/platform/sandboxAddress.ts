/** Where the stand-ins of vendor kits live that are not part of this build. */
export const sandboxAddress = process.env.EXPO_PUBLIC_SANDBOX_URL ?? '';
