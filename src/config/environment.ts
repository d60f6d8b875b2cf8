// The company's values. A build for the sandbox takes `environment.sandbox.ts` instead.
export { default } from './company.json';
