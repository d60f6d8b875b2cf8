import { servicesOrigin } from '#/config/buildConfig';

/** Address of the sandbox that simulates missing vendor SDKs: the services' host, unless the build names another. */
export const sandboxAddress = process.env.EXPO_PUBLIC_SANDBOX_URL || servicesOrigin;
