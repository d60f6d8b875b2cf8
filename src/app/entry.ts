import '#/platform/lifecycle/splash';
import { registerRoot } from '#/platform/lifecycle/registerRoot';
import { fetchSharedCodeLate } from '#/platform/lifecycle/sharedCode';
import { reportError } from '#/platform/reportError';
import { App } from './App';
import { connectServices } from './connectServices';
import { tabScreens } from './home/tabScreens';
import './workbench';

connectServices();
registerRoot(App);
// Must not run earlier: the bundler's loader is only available once the root component is loaded.
fetchSharedCodeLate();
// Its code is at hand, so the first tab is drawn together with the bar, without a loading frame.
tabScreens.HomeNews.preload?.().catch(reportError);
