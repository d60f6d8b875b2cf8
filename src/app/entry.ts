import '#/platform/gestures';
import '#/platform/splash';
import { registerRoot } from '#/platform/registerRoot';
import { ignoreError } from '#/platform/ignoreError';
import { App } from './App';
import { connectServices } from './connectServices';
import { tabs } from './home/tabs';
import './workbench';

connectServices();
// Its code is at hand, so the first tab is drawn together with the bar, without a loading frame.
tabs[0]?.screen.preload?.().catch(ignoreError);
registerRoot(App);
