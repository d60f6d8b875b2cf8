import { servicesOrigin } from '#/config/buildConfig';

/** Where the stand-ins for missing vendor SDKs run: on the services' host, unless the build names another. */
export const sandboxAddress = process.env.EXPO_PUBLIC_SANDBOX_URL || servicesOrigin;
