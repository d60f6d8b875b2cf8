// Android keeps the link or notification that opened the app, and delivers it again when the app is reopened from the
// recent apps after its process has ended. Libraries would treat it as new, so it is removed. What arrives before the
// JavaScript code runs is kept.
const { CodeGenerator, withMainActivity } = require('expo/config-plugins');

const ON_CREATE = /override fun onCreate\(/;
const FORGET_OLD = `    val isFromHistory = intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
    if (savedInstanceState != null || isFromHistory) intent = Intent(Intent.ACTION_MAIN)`;
// While the app starts, Expo drops new intents. `setIntent` keeps a link, and the listener a tapped notification.
const KEEP_NEW = `  override fun onNewIntent(intent: Intent) {
    super.onNewIntent(intent)
    setIntent(intent)
    if (reactHost?.currentReactContext == null) ExpoNotificationLifecycleListener().onNewIntent(intent)
  }
`;

const IMPORTS = `import android.content.Intent
import expo.modules.notifications.service.delegates.ExpoNotificationLifecycleListener`;

/** `offset` 0 inserts before the anchor's line, 1 after it. */
const INSERTS = [
  { tag: 'intent-import', newSrc: IMPORTS, anchor: /^import /, offset: 0 },
  { tag: 'old-intent', newSrc: FORGET_OLD, anchor: ON_CREATE, offset: 1 },
  { tag: 'new-intent', newSrc: KEEP_NEW, anchor: ON_CREATE, offset: 0 },
];

module.exports = (config) =>
  withMainActivity(config, (mod) => {
    for (const insert of INSERTS) {
      const { contents } = CodeGenerator.mergeContents({ src: mod.modResults.contents, comment: '//', ...insert });
      mod.modResults.contents = contents;
    }
    return mod;
  });
