import '#/platform/gestures';
import { registerRoot } from '#/platform/registerRoot';
import { App } from './App';
import { connectServices } from './connectServices';

connectServices();
registerRoot(App);
// Code of its own can be loaded from here on.
if (process.env.EXPO_PUBLIC_WORKBENCH) import('./workbench');
