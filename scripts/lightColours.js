const { withMainApplication } = require('expo/config-plugins');

const DAY = 'AppCompatDelegate.setDefaultNightMode(AppCompatDelegate.MODE_NIGHT_NO)';

const stayLight = (application) => {
  // The Android project may exist already, with this change in it.
  if (application.includes(DAY)) return application;
  const changed = application
    .replace('import com.facebook.react.PackageList\n', 'import androidx.appcompat.app.AppCompatDelegate\n$&')
    .replace('    super.onCreate()\n', `$&    ${DAY}\n`);
  if (!changed.includes('import androidx') || !changed.includes(DAY))
    throw new Error("The app's source has another form than expected");
  return changed;
};

/**
 * The app has only light colours. With a dark setting Android would still darken what it draws itself: the
 * bar below the tabs, dialogs, and the text of inputs without a colour. For an iPhone Expo sets this.
 */
module.exports = (config) =>
  withMainApplication(config, (given) => {
    given.modResults.contents = stayLight(given.modResults.contents);
    return given;
  });
module.exports.stayLight = stayLight;
