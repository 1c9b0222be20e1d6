// @ts-check
// Android ends an app that lies in the background. The next start repeats the former one: with the link
// or the pressed push that had opened the app then, though the member has long followed it.
const { withMainActivity } = require('expo/config-plugins');

const START = '    super.onCreate(null)\n';
const FORGET = `    val isRepeated = savedInstanceState != null ||
      (intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (isRepeated) intent = android.content.Intent(this, javaClass)

`;

/** @type {import('expo/config-plugins').ConfigPlugin} */
module.exports = (config) =>
  withMainActivity(config, (project) => {
    const { contents } = project.modResults;
    if (!contents.includes(START)) throw new Error(`MainActivity has no ${START.trim()}`);
    if (!contents.includes(FORGET))
      project.modResults.contents = contents.replace(START, FORGET + START);
    return project;
  });
