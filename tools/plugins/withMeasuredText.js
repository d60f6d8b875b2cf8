// React Native measures a text before Android draws it, without knowing two things: that Android 15 breaks lines by the
// ink of the letters, and that the system's setting "Bold text" widens them. The last word or digit would be cut off, even
// of a price. So both are switched off in the app.
const { AndroidConfig, CodeGenerator, withAndroidStyles, withMainActivity } = require('expo/config-plugins');

const { assignStylesValue, getAppThemeGroup } = AndroidConfig.Styles;
const BREAK_AS_MEASURED = { name: 'android:useBoundsForWidth', value: 'false', targetApi: '35' };

// Not in `attachBaseContext`, as AppCompat would leave this value out of the configuration that it derives there.
const KEEP_WEIGHT = `  override fun getResources(): android.content.res.Resources = super.getResources().apply {
    if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.S) configuration.fontWeightAdjustment = 0
  }
`;

const withMeasuredLines = (config) =>
  withAndroidStyles(config, (mod) => {
    const item = { add: true, parent: getAppThemeGroup(), ...BREAK_AS_MEASURED };
    mod.modResults = assignStylesValue(mod.modResults, item);
    return mod;
  });

module.exports = (config) =>
  withMainActivity(withMeasuredLines(config), (mod) => {
    const { contents } = CodeGenerator.mergeContents({
      src: mod.modResults.contents,
      newSrc: KEEP_WEIGHT,
      tag: 'text-weight',
      anchor: /override fun onCreate\(/,
      offset: 0,
      comment: '//',
    });
    mod.modResults.contents = contents;
    return mod;
  });
