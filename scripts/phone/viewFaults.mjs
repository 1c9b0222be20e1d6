import { readFileSync } from 'node:fs';

const delegate = readFileSync(
  'node_modules/react-native/ReactAndroid/src/main/java/com/facebook/react/uimanager/ReactAccessibilityDelegate.kt',
  'utf8',
);
const androidRoles = /enum class AccessibilityRole \{([^;]*);/
  .exec(delegate)[1]
  .toLowerCase()
  .match(/\w+/g);

const isOnPage = (view) =>
  view !== undefined &&
  ((view.name === 'AndroidHorizontalScrollView' && view.props.pagingEnabled) ||
    isOnPage(view.parent));

/** What a browser draws without a word, and a phone doesn't. */
export function faultOf({ name, props, parent }, system) {
  if (name === 'RCTRawText' && !/Text/.test(parent?.name))
    return `The text "${props.text}" stands bare in a view`;

  if (system === 'android' && name === 'RCTText' && props.lineHeight < 1.15 * props.fontSize)
    return `Android cuts off the tails of a text ${props.fontSize} high in lines of ${props.lineHeight}`;

  if (name === 'AndroidHorizontalScrollView' && !props.nestedScrollEnabled && isOnPage(parent))
    return 'Android’s pager takes the swipes on the row in it, which lacks nestedScrollEnabled';

  const role = props.accessibilityRole;
  if (system === 'android' && role && !androidRoles.includes(role.toLowerCase()))
    return `Android crashes on the accessibilityRole "${role}"`;
}
