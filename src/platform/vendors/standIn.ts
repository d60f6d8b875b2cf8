import { openAuthSessionAsync } from 'expo-web-browser';
import { standInPage, type StandIns } from './standIns';

/** Has the scheme with which Alipay returns, too, since links with the app's main scheme open screens. */
const RETURN_ADDRESS = 'zavorevod://outside';

/** Opens the sandbox's page that simulates another app; resolves with the user's choice there, if any. */
export async function openStandIn<App extends keyof StandIns>(
  app: App,
  ask: StandIns[App]['ask'],
): Promise<StandIns[App]['answer'] | undefined> {
  const result = await openAuthSessionAsync(standInPage(app, ask, RETURN_ADDRESS), RETURN_ADDRESS);
  const answer = result.type === 'success' && new URL(result.url).searchParams.get('answer');
  return answer ? JSON.parse(answer) : undefined;
}
