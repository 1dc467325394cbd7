const { withMainActivity } = require('expo/config-plugins');

const start = '    super.onCreate(null)\n';

const forget = `    // What has once opened the app is not to open it again.
    if (savedInstanceState != null || (intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0) {
      intent = android.content.Intent()
    }
`;

/**
 * Android keeps the link or the notification that has opened the app, and hands it over again when it
 * builds the app's window anew or opens it from the list of recent apps. The script can't tell that from
 * a new press, so such a window begins without it. New presses come by `onNewIntent`.
 */
module.exports = (config) =>
  withMainActivity(config, (native) => {
    const { contents } = native.modResults;
    if (!contents.includes(start)) {
      throw new Error(`MainActivity.kt no longer says "${start.trim()}"`);
    }
    // The folder may stand from an earlier time.
    if (!contents.includes(forget)) {
      native.modResults.contents = contents.replace(start, forget + start);
    }
    return native;
  });
