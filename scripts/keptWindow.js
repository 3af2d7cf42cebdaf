const { AndroidConfig, withAndroidManifest, withMainActivity } = require('expo/config-plugins');

/** Android starts the window anew, and what is open is lost, when a setting changes that the window does not name. */
const SETTINGS = ['fontScale', 'fontWeightAdjustment', 'locale', 'layoutDirection'];

const answerIntents = (activity) => {
  // The project's Android half may have been made before.
  if (activity.includes('intent.data = null')) return activity;
  const changed = activity.replace('import android.os.Build\n', 'import android.content.Intent\n$&').replace(
    '    super.onCreate(null)\n  }\n',
    `    // A window that Android restores still has the link that once opened it.
    if (savedInstanceState != null) intent.data = null
$&
  /** A link that is pressed while the window is restored comes before the script could hear of it, and is asked for later. */
  override fun onNewIntent(intent: Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }
`,
  );
  if (!changed.includes('content.Intent') || !changed.includes('intent.data = null'))
    throw new Error("The window's source has another form than expected");
  return changed;
};

/** What a person has open outlives a change of the phone's settings, and a link opens its record once. */
module.exports = (config) =>
  withMainActivity(
    withAndroidManifest(config, (given) => {
      const { $: window } = AndroidConfig.Manifest.getMainActivityOrThrow(given.modResults);
      const named = window['android:configChanges'].split('|');
      window['android:configChanges'] = [...new Set([...named, ...SETTINGS])].join('|');
      return given;
    }),
    (given) => {
      given.modResults.contents = answerIntents(given.modResults.contents);
      return given;
    },
  );
module.exports.answerIntents = answerIntents;
