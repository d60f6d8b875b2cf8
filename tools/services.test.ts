import { spawnSync } from 'node:child_process';
import { rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import company from '../.ci/company.json';

function requireServices(EXPO_PUBLIC_SERVICES_ORIGIN: string, COMPANY_JSON: string) {
  const env = { ...process.env, EXPO_PUBLIC_SERVICES_ORIGIN, COMPANY_JSON };
  const check = "require('./services').requireServices()";
  return spawnSync('node', ['-e', check], { cwd: __dirname, env, encoding: 'utf8' });
}

test.each<[origin: string, company: string, refusal: string]>([
  ['', '.ci/company.json', 'needs the address of its services'],
  ['http://services.kestrovia.com', '.ci/company.json', 'needs the address of its services'],
  ['https://services.kestrovia.com', 'src/config/sandbox.json', 'sandbox.json these are missing or mistyped: API_URL,'],
  // An address that ends with a slash.
  ['https://services.kestrovia.com', 'src/config/sandbox.json', ' DOWNLOAD_PAGE,'],
  ['https://services.kestrovia.com', '.ci/company.json', ''],
  ['http://192.168.1.4:8080', 'no company values', ''],
  ['http://10.0.2.2:8080', 'no company values', ''],
  ['http://172.31.0.4:8080', 'no company values', ''],
  ['http://172.32.0.4:8080', '.ci/company.json', 'needs the address of its services'],
  ['http://macbook.local:8080', 'no company values', ''],
])('the check of a phone build for "%s" with %s says "%s"', (origin, file, refusal) => {
  const { status, stderr } = requireServices(origin, file);
  expect(status).toBe(refusal ? 1 : 0);
  expect(stderr).toContain(refusal);
});

test('a release has all keys of an optional service, or none', () => {
  const file = path.join(tmpdir(), `half-set-${process.pid}.json`);
  const optional = { ...company.optional, WX_UNIVERSAL_LINK: 'www.kestrovia.example/wechat/', LIVE_LICENCE_KEY: 'key' };
  writeFileSync(file, JSON.stringify({ ...company, optional }));
  const { stderr } = requireServices('https://services.kestrovia.com', file);
  rmSync(file);
  expect(stderr).toContain('mistyped: WX_UNIVERSAL_LINK, LIVE_LICENCE_URL.');
});
