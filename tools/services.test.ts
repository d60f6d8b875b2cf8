import { spawnSync } from 'node:child_process';

test.each<[origin: string, refusal: string, platform?: string]>([
  ['', 'needs the address of its services'],
  ['http://services.kestrovia.com', 'needs the address of its services'],
  [
    'https://services.kestrovia.com',
    'AES_KEY,COS_BUCKET,IM_APP_ID,GOOGLE_WEB_CLIENT_ID,GOOGLE_IOS_CLIENT_ID,FIREBASE_API_KEY,APP_STORE_ID',
  ],
  ['https://services.kestrovia.com', 'google-services.json', 'android'],
  ['https://services.example', '', 'android'],
  ['http://192.168.1.4:8080', ''],
])('a phone build for "%s" is refused with "%s"', (EXPO_PUBLIC_SERVICES_ORIGIN, refusal, platform = 'ios') => {
  const check = `require('./services').requireServices('${platform}')`;
  const env = { ...process.env, EXPO_PUBLIC_SERVICES_ORIGIN };
  const { status, stderr } = spawnSync('node', ['-e', check], { cwd: __dirname, env, encoding: 'utf8' });
  expect(status).toBe(refusal ? 1 : 0);
  expect(stderr).toContain(refusal);
});
