// The web view and the document viewer both declare a provider with the authority "<package>.fileprovider", but Android
// allows only one. So only the web view's is kept, and it serves the folders of both.
const fs = require('node:fs');
const path = require('node:path');
const { AndroidConfig, withAndroidManifest, withDangerousMod } = require('expo/config-plugins');

const PATHS = `<paths>
  <external-path name="shared" path="." />
  <files-path name="files" path="." />
  <cache-path name="cache" path="." />
</paths>
`;

const providers = [
  { $: { 'android:name': 'com.reactnativedocumentviewer.DocumentViewerFileProvider', 'tools:node': 'remove' } },
  {
    $: {
      'android:name': 'com.reactnativecommunity.webview.RNCWebViewFileProvider',
      'android:authorities': '${applicationId}.fileprovider',
    },
    'meta-data': [
      {
        $: {
          'android:name': 'android.support.FILE_PROVIDER_PATHS',
          'android:resource': '@xml/shared_file_paths',
          'tools:replace': 'android:resource',
        },
      },
    ],
  },
];

const withProviders = (config) =>
  withAndroidManifest(config, (mod) => {
    AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults).provider = providers;
    return mod;
  });

function writePaths(mod) {
  const folder = path.join(mod.modRequest.platformProjectRoot, 'app/src/main/res/xml');
  fs.mkdirSync(folder, { recursive: true });
  fs.writeFileSync(path.join(folder, 'shared_file_paths.xml'), PATHS);
  return mod;
}

module.exports = (config) => withDangerousMod(withProviders(config), ['android', writePaths]);
