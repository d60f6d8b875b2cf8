import { startSandbox } from './server';
import { SAMPLE_LOGIN } from './account/people';

/** The command behind `npm start`: PORT changes the port, the first argument names the folder of the built app. */
async function run() {
  const port = Number(process.env.PORT ?? 8080);
  const { url } = await startSandbox({
    port,
    app: process.argv[2],
    hasCrowd: true,
    onVerifyCode: (receiver, code) => console.log(`Verify code for ${receiver}: ${code}`),
  });
  console.log(`\n  ${url}\n\n  Sign in with ${SAMPLE_LOGIN.account} and the password ${SAMPLE_LOGIN.password}.`);
  console.log('  Codes for other accounts appear here.\n');
}

run().catch((error) => {
  const isTaken = error.code === 'EADDRINUSE';
  console.error(isTaken ? 'The port is taken. Choose another: PORT=8081 npm start' : error);
  process.exitCode = 1;
});
