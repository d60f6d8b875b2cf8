export { tbAuth } from './tbAuth';
