// Keeps the logo in view on phones. Without this line, Metro would load the module only when the logo is hidden.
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
// The shared code cannot be fetched earlier: the bundler's loader is only available once the root component is loaded.
fetchSharedCodeLate();
// The first tab's code is already loaded; preloading it lets the tab appear together with the bar.
tabScreens.HomeNews.preload?.().catch(reportError);
