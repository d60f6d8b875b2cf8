import '#/platform/views/gestures';
import '#/platform/lifecycle/splash';
import { registerRoot } from '#/platform/lifecycle/registerRoot';
import { ignoreError } from '#/platform/ignoreError';
import { App } from './App';
import { connectServices } from './connectServices';
import { tabs } from './home/tabs';
import './workbench';

connectServices();
registerRoot(App);
// Its code is at hand, so the first tab is drawn together with the bar, without a loading frame. Not earlier:
// in development the code has to be fetched, by a loader that comes with the root.
tabs[0]?.screen.preload?.().catch(ignoreError);
