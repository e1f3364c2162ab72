/**
 * Changes the source of Android's main activity as text while Expo generates the native project.
 * Each entry in `changes` pairs a place to find with the Kotlin lines to put there, and the plugin
 * applies them in turn. Lines that are already there are skipped, and a place that cannot be found
 * stops the build.
 */
const { withMainActivity } = require('expo/config-plugins');

/**
 * Goes directly above the import of `Bundle`. The line break at the end keeps the two apart.
 */
const imports = `import android.content.Intent
import androidx.appcompat.app.AppCompatDelegate
import com.facebook.react.common.LifecycleState
`;

/**
 * Takes the place of the last call in `onCreate` and its closing brace, so it must contain both
 * before it adds a method. In Kotlin, `and` binds more tightly than `!=`, so the flag test needs
 * no parentheses.
 */
const start = `    // The app stays light in dark mode. The next step colours the navigation bar by this.
    AppCompatDelegate.setDefaultNightMode(AppCompatDelegate.MODE_NIGHT_NO)
    // When the system has ended the app, it starts again with the link that once opened it. That must not open again.
    val comesBack = savedInstanceState != null || intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
    if (comesBack) intent = Intent(Intent.ACTION_MAIN)
    super.onCreate(null)
  }

  override fun onNewIntent(intent: Intent) {
    // A link that is tapped then arrives before any JavaScript listens, so it becomes the link that opens the app.
    if (reactHost.lifecycleState == LifecycleState.BEFORE_CREATE) setIntent(intent)
    super.onNewIntent(intent)
  }
`;

/** @type {[pattern: RegExp, lines: string][]} */
const changes = [
  [/^(?=import android\.os\.Bundle$)/m, imports],
  [/^ *super\.onCreate\(null\)\n {2}\}\n/m, start],
];

/**
 * Adds to Android's `MainActivity` what has to happen before any JavaScript runs.
 * @type {import('expo/config-plugins').ConfigPlugin}
 */
const withActivityStart = (config) =>
  withMainActivity(config, (mod) => {
    // Reads the contents anew each time, so the second change builds on the first.
    for (const [pattern, lines] of changes) {
      const { contents } = mod.modResults;
      // The patterns still match after a change, because the added lines contain the same call.
      // Without this check, a second run would add `onNewIntent` twice.
      if (contents.includes(lines)) continue;
      if (!pattern.test(contents))
        throw new Error(`MainActivity has other code than expected (nothing matches ${pattern})`);
      // The first pattern matches an empty place, so nothing is lost there; the second one's match
      // is replaced. `$` has a special meaning in a replacement, so take care when adding Kotlin
      // templates.
      mod.modResults.contents = contents.replace(pattern, lines);
    }
    return mod;
  });

module.exports = { withActivityStart };
