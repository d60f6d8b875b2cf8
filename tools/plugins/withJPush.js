// What JPush's SDK reads from the Android project: the company's key, and the icon of notifications by its own name. On
// iPhones it could send by region. The app never asks for the location, but the App Store wants a reason for the code.
const { CodeGenerator, withAppBuildGradle, withInfoPlist, withStringsXml } = require('expo/config-plugins');
const { jpushKey } = require('../services');

const KEY = `        manifestPlaceholders['JPUSH_PKGNAME'] = applicationId
        manifestPlaceholders['JPUSH_APPKEY'] = '${jpushKey}'
        manifestPlaceholders['JPUSH_CHANNEL'] = 'default'`;

const withKey = (config) =>
  withAppBuildGradle(config, (mod) => {
    const place = { tag: 'jpush', anchor: /applicationId /, offset: 1, comment: '//' };
    const { contents } = CodeGenerator.mergeContents({ src: mod.modResults.contents, newSrc: KEY, ...place });
    mod.modResults.contents = contents;
    return mod;
  });

const withIcon = (config) =>
  withStringsXml(config, (mod) => {
    mod.modResults.resources.drawable = [{ $: { name: 'jpush_notification_icon' }, _: '@drawable/notification_icon' }];
    return mod;
  });

const withReason = (config) =>
  withInfoPlist(config, (mod) => {
    mod.modResults.NSLocationWhenInUseUsageDescription = '推送服務可按地區發送通知，本應用不會獲取您的位置';
    return mod;
  });

module.exports = (config) => (jpushKey ? withReason(withIcon(withKey(config))) : config);
