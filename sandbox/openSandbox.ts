import { networkInterfaces } from 'node:os';
import { SAMPLE_LOGIN } from './account/people';
import { launchAdvert } from './content/adverts';
import { type DevServer, startSandbox } from './server';

const DEFAULT_PORT = 8080;

const ownAddresses = Object.values(networkInterfaces()).flatMap((network = []) =>
  network.map(({ address }) => address),
);

/** The host and port that phone builds call, if that host is an IP address of this machine. */
export function readOwnOrigin() {
  const origin = process.env.EXPO_PUBLIC_SERVICES_ORIGIN;
  if (!origin) return undefined;
  const { hostname: host, port } = new URL(origin.includes('://') ? origin : `http://${origin}`);
  return ownAddresses.includes(host) ? { host, port } : undefined;
}

/** Starts the sandbox for manual use, on the port asked for, the default or any free one, and prints how to sign in. */
export async function openSandbox(app?: string | DevServer) {
  const ownOrigin = readOwnOrigin();
  // Undefined or '' if no port is asked for. Only then does a taken one give way to another.
  const askedPort = ownOrigin ? ownOrigin.port : process.env.PORT;
  const start = (port: number) =>
    startSandbox({
      host: ownOrigin?.host,
      port,
      app,
      hasCrowd: true,
      onVerifyCode: (receiver, code) => console.log(`Verify code for ${receiver}: ${code}`),
    });

  const sandbox = await start(Number(askedPort || DEFAULT_PORT)).catch((error) => {
    if (error.code !== 'EADDRINUSE') throw error;
    if (!askedPort) return start(0);
    console.error(`Port ${askedPort} is taken. Choose another, or leave it out.`);
    process.exit(1);
  });
  // Not part of the sample data, because it would cover the app at the start of every test.
  sandbox.world.adverts.push(launchAdvert(sandbox.url));
  const { account, password, payPassword } = SAMPLE_LOGIN;
  console.log(`\n  ${sandbox.url}\n\n  Sign in with ${account} and the password ${password}.`);
  console.log(`  The security password of the token wallet is ${payPassword}.`);
  console.log('  Codes for other accounts appear here.\n');
  return sandbox;
}
