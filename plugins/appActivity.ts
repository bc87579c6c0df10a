import { type ConfigPlugin, withMainActivity } from 'expo/config-plugins';

/** Places in the template's `MainActivity.kt`, and what stands there instead. */
const changes: [place: RegExp, code: string][] = [
  [/import android\.os\.Build\n/, 'import android.content.Intent\n'],
  [
    / {4}super\.onCreate\(null\)\n {2}\}\n/,
    `    // Made anew, or opened from the recent apps, it would follow the link again that once started it.
    if (savedInstanceState != null || (intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0) {
      setIntent(Intent())
    }
    super.onCreate(null)
  }

  override fun onNewIntent(intent: Intent) {
    // A link may arrive before the app listens: then it asks for the intent.
    setIntent(intent)
    super.onNewIntent(intent)
  }
`,
  ],
  [
    / {6}if \(Build\.VERSION\.SDK_INT <= Build\.VERSION_CODES\.R\) \{\n.*?\n {2}\}\n/s,
    `      // By itself, Android only does so for the activity that the icon starts.
      if (!moveTaskToBack(false)) {
          super.invokeDefaultOnBackPressed()
      }
  }
`,
  ],
];

/** Follows each link once, also when Android has ended the app meanwhile, and keeps the app at "back" on the home. */
const withAppActivity: ConfigPlugin = (config) =>
  withMainActivity(config, (android) => {
    for (const [place, code] of changes) {
      const { contents } = android.modResults;
      if (!place.test(contents)) {
        throw new Error(`The template's MainActivity.kt lacks ${place}, which plugins/appActivity.ts replaces.`);
      }
      android.modResults.contents = contents.replace(place, code);
    }
    return android;
  });

export default withAppActivity;
