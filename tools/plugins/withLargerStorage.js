// By default the app's key-value storage on Android holds 6 MB in all, and refuses what does not fit. The lists of a
// user's uploads alone can take more than half of that.
const { AndroidConfig } = require('expo/config-plugins');

const SIZE = { propName: 'AsyncStorage_db_size_in_MB', propValueGetter: () => '50' };

module.exports = AndroidConfig.BuildProperties.createBuildGradlePropsConfigPlugin([SIZE], 'withLargerStorage');
