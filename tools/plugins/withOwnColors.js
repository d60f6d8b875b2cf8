// In dark mode, phones of Xiaomi and others recolour apps that have no dark theme, unless the theme forbids it: text
// becomes unreadable, and QR codes can no longer be scanned.
const { AndroidConfig, withAndroidStyles } = require('expo/config-plugins');

const { assignStylesValue, getAppThemeGroup } = AndroidConfig.Styles;
const FORBID = {
  add: true,
  parent: getAppThemeGroup(),
  name: 'android:forceDarkAllowed',
  value: 'false',
  targetApi: '29',
};

module.exports = (config) =>
  withAndroidStyles(config, (mod) => {
    mod.modResults = assignStylesValue(mod.modResults, FORBID);
    return mod;
  });
