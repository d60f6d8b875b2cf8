import { spawnSync } from 'node:child_process';

test.each<[origin: string, company: string, refusal: string]>([
  ['', '.ci/company.json', 'needs the address of its services'],
  ['http://services.kestrovia.com', '.ci/company.json', 'needs the address of its services'],
  ['https://services.kestrovia.com', 'src/config/sandbox.json', 'sandbox.json these are missing or mistyped: API_URL,'],
  // An address that ends with a slash.
  ['https://services.kestrovia.com', 'src/config/sandbox.json', ' DOWNLOAD_PAGE,'],
  ['https://services.kestrovia.com', '.ci/company.json', ''],
  ['http://192.168.1.4:8080', 'no company values', ''],
])('a phone build for "%s" with %s is refused with "%s"', (EXPO_PUBLIC_SERVICES_ORIGIN, COMPANY_JSON, refusal) => {
  const env = { ...process.env, EXPO_PUBLIC_SERVICES_ORIGIN, COMPANY_JSON };
  const check = "require('./services').requireServices()";
  const { status, stderr } = spawnSync('node', ['-e', check], { cwd: __dirname, env, encoding: 'utf8' });
  expect(status).toBe(refusal ? 1 : 0);
  expect(stderr).toContain(refusal);
});
