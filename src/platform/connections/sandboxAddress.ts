import { servicesOrigin } from '#/config/buildConfig';

/** Where the stand-ins of vendor kits live that are not part of this build: with the services, unless the build says so. */
export const sandboxAddress = process.env.EXPO_PUBLIC_SANDBOX_URL || servicesOrigin;
