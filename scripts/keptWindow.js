const { AndroidConfig, withAndroidManifest, withMainActivity } = require('expo/config-plugins');

/** Android restarts the window, and loses the open screens, if a changed setting is not in its manifest. */
const SETTINGS = ['fontScale', 'fontWeightAdjustment', 'locale', 'layoutDirection'];

const answerIntents = (activity) => {
  // The Android project may exist already, with this change in it.
  if (activity.includes('intent.data = null')) return activity;
  const changed = activity.replace('import android.os.Build\n', 'import android.content.Intent\n$&').replace(
    '    super.onCreate(null)\n  }\n',
    `    // A window that Android restores still has the link that once opened it.
    if (savedInstanceState != null) intent.data = null
$&
  /** A link that is pressed while the window is being restored comes too early for the script, which asks for it later. */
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

/** Keeps the open screens when a setting of the phone changes, and lets a link open its record only once. */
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
