import '#/platform/gestures';
import { registerRoot } from '#/platform/registerRoot';
import { App } from './App';
import { connectServices } from './connectServices';

connectServices();
if (process.env.EXPO_PUBLIC_WORKBENCH) import('./workbench');
registerRoot(App);
