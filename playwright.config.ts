import { defineConfig } from '@playwright/test';

const timezoneId = 'Asia/Taipei';
// The services and the phone share one calendar.
process.env.TZ = timezoneId;

export default defineConfig({
  testDir: 'e2e',
  outputDir: 'test-results',
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  // A test that fails runs once more in CI, and only then records its trace.
  retries: process.env.CI ? 1 : 0,
  reporter: [['list']],
  // High limits cost passing tests no time.
  timeout: 120_000,
  expect: { timeout: 20_000 },
  use: {
    // A button that never comes would otherwise use up the test's whole time.
    actionTimeout: 30_000,
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    // The app starts twice as fast in a page that has run it before. Playwright empties the storage between tests;
    // `e2e/helpers/app.ts` cleans up the rest.
    reuseContext: true,
    locale: 'zh-TW',
    timezoneId,
    trace: 'on-first-retry',
    launchOptions: {
      executablePath: process.env.CHROMIUM_PATH ?? 'chromium',
      args: [
        '--use-fake-device-for-media-stream',
        '--use-fake-ui-for-media-stream',
        '--autoplay-policy=no-user-gesture-required',
        // Without a graphics card, a process of its own for drawing only adds messages.
        '--in-process-gpu',
        // A test's page lives for seconds: code that is compiled ahead or optimised costs more time than it saves.
        // Scripts that are compiled while they load (streaming) are compiled anew for each test; others are compiled
        // once. All processors are busy, so garbage collection gains nothing from further threads.
        '--js-flags=--no-opt --no-maglev --no-sparkplug --single-threaded-gc --max-lazy --no-script-streaming',
      ],
    },
  },
});
