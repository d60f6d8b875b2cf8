import { openAuthSessionAsync } from 'expo-web-browser';
import { sandboxAddress } from '../connections/sandboxAddress';
import { type StandIns, standInPage } from './standIns';

/** A scheme of its own, since links of the app's other one open screens. */
const RETURN_ADDRESS = 'zavorevod://outside';

/** Shows the sandbox's page for an outside app and answers what was chosen there; nothing when it was closed. */
export async function openStandIn<App extends keyof StandIns>(
  app: App,
  ask: StandIns[App]['ask'],
): Promise<StandIns[App]['answer'] | undefined> {
  const result = await openAuthSessionAsync(standInPage(sandboxAddress, app, ask, RETURN_ADDRESS), RETURN_ADDRESS);
  const answer = result.type === 'success' && new URL(result.url).searchParams.get('answer');
  return answer ? JSON.parse(answer) : undefined;
}
