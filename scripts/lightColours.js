const { withMainApplication } = require('expo/config-plugins');

const DAY = 'AppCompatDelegate.setDefaultNightMode(AppCompatDelegate.MODE_NIGHT_NO)';

const stayLight = (application) => {
  // The project's Android half may have been made before.
  if (application.includes(DAY)) return application;
  const changed = application
    .replace('import com.facebook.react.PackageList\n', 'import androidx.appcompat.app.AppCompatDelegate\n$&')
    .replace('    super.onCreate()\n', `$&    ${DAY}\n`);
  if (!changed.includes('import androidx') || !changed.includes(DAY))
    throw new Error("The app's source has another form than expected");
  return changed;
};

/**
 * The app has colours for the day alone. Where the phone is set to dark ones, Android would still darken what it draws by
 * itself: the bar beneath the tabs, dialogs, and what is typed into a field that names no colour. An iPhone is told by Expo.
 */
module.exports = (config) =>
  withMainApplication(config, (given) => {
    given.modResults.contents = stayLight(given.modResults.contents);
    return given;
  });
module.exports.stayLight = stayLight;
