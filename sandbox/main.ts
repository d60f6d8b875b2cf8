import { startSandbox } from './server';
import { SAMPLE_LOGIN } from './world/people';

/** The command behind `npm start`: PORT changes the port, the first argument names the folder of the built app. */
async function run() {
  const { url } = await startSandbox({
    port: Number(process.env.PORT ?? 8080),
    app: process.argv[2],
    onVerifyCode: (receiver, code) => console.log(`驗證碼 ${code} → ${receiver}`),
  });
  console.log(`\n  ${url}\n  登錄：${SAMPLE_LOGIN.account}  密碼：${SAMPLE_LOGIN.password}\n`);
}

run().catch((error) => {
  console.error(error.message);
  process.exitCode = 1;
});
