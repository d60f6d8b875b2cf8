import '#/platform/gestures';
import '#/platform/splash';
import { registerRoot } from '#/platform/registerRoot';
import { App } from './App';
import { connectServices } from './connectServices';
import './workbench';

connectServices();
registerRoot(App);
