// @ts-check
// An iPhone keeps replies on its disk, and a member's token with them, past a sign-out. Android's HTTP
// client keeps none: see withSendOnce.js.
const { withAppDelegate } = require('expo/config-plugins');

const START = '    let delegate = ReactNativeDelegate()\n';
// What an older version of the app has kept goes too.
const KEEP_NONE = `    URLCache.shared.removeAllCachedResponses()
    URLCache.shared.diskCapacity = 0

`;

/** @type {import('expo/config-plugins').ConfigPlugin} */
module.exports = (config) =>
  withAppDelegate(config, (project) => {
    const { contents } = project.modResults;
    if (!contents.includes(START)) throw new Error(`AppDelegate has no ${START.trim()}`);
    if (!contents.includes(KEEP_NONE))
      project.modResults.contents = contents.replace(START, KEEP_NONE + START);
    return project;
  });
