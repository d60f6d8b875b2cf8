import '#/platform/lifecycle/splash';
import { registerRoot } from '#/platform/lifecycle/registerRoot';
import { fetchSharedCodeLate } from '#/platform/lifecycle/sharedCode';
import { ignoreError } from '#/platform/ignoreError';
import { App } from './App';
import { connectServices } from './connectServices';
import { tabScreens } from './home/tabScreens';
import './workbench';

connectServices();
registerRoot(App);
// Not earlier, as the bundler's loader comes with the root.
fetchSharedCodeLate();
// Its code is at hand, so the first tab is drawn together with the bar, without a loading frame.
tabScreens.HomeNews.preload?.().catch(ignoreError);
