import { type KeyboardEvent, type MouseEvent, type PointerEvent, use } from 'react';
import {
  StyleSheet,
  Text,
  type TextProps,
  TouchableOpacity,
  type TouchableOpacityProps,
  View,
  type ViewProps,
} from 'react-native';
import createElement from 'react-native-web/dist/exports/createElement';
import TextAncestor from 'react-native-web/dist/exports/Text/TextAncestorContext';

/*
 * React Native's form for browsers prepares every view and every text for gestures and measuring, with ten hooks each, and
 * whatever can be pressed with twenty. A list has hundreds of them. These draw the page's element and nothing else, and
 * leave it to React Native where more is asked of them.
 */

export function LightView(props: ViewProps) {
  const isInText = use(TextAncestor);
  if (isInText || !isStill(props)) return <View {...props} />;
  return createElement('div', { ...props, style: [styles.view$raw, props.style] });
}

export function LightText({ numberOfLines, ...props }: TextProps) {
  const isInText = use(TextAncestor);
  const { children, style } = props;
  const isPlain = typeof children === 'string' || typeof children === 'number';
  if (isInText || !isPlain || !isStill(props)) return <Text numberOfLines={numberOfLines} {...props} />;
  const cut =
    numberOfLines &&
    (numberOfLines === 1 ? styles.oneLine : [styles.someLines, { WebkitLineClamp: numberOfLines }]);
  return createElement('div', { ...props, dir: 'auto', style: [styles.text$raw, cut, style] });
}

export function LightTouchable(props: TouchableOpacityProps) {
  const isInText = use(TextAncestor);
  const { activeOpacity = 0.2, disabled, focusable, onPress, style, ...others } = props;
  // Browsers know neither of these.
  const { hitSlop: _hitSlop, onAccessibilityTap: _onTap, ...rest } = others;
  if (isInText || !isStill(rest)) return <TouchableOpacity {...props} />;

  function press(event: MouseEvent) {
    const isButton = event.currentTarget.tagName === 'BUTTON';
    // What it stands in isn't pressed.
    if (!disabled || isButton) event.stopPropagation();
    if (!disabled && !event.altKey) onPress?.(event as never);
  }
  return createElement('div', {
    ...rest,
    accessibilityDisabled: disabled,
    focusable: !disabled && focusable !== false,
    pointerEvents: disabled ? 'box-none' : undefined,
    style: [styles.view$raw, styles.touchable, !disabled && styles.enabled, style],
    onClick: press,
    onKeyDown: disabled ? undefined : pressByKey,
    onPointerDown: disabled ? undefined : (event: PointerEvent<HTMLElement>) => fade(event, activeOpacity),
  });
}

/** Browsers do so for buttons alone. */
function pressByKey(event: KeyboardEvent<HTMLElement>) {
  const { key, repeat, target, currentTarget } = event;
  if (key !== 'Enter' || target !== currentTarget || currentTarget.tagName === 'BUTTON') return;
  event.preventDefault();
  event.stopPropagation();
  if (!repeat) currentTarget.click();
}

/** The touch that something fades under: what that stands in doesn't. */
let touch: Event | undefined;

function fade({ currentTarget, nativeEvent }: PointerEvent<HTMLElement>, opacity: number) {
  if (touch === nativeEvent || opacity === 1) return;
  touch = nativeEvent;
  const fading = currentTarget.animate({ opacity }, { duration: 100, fill: 'forwards' });
  const touching = new AbortController();
  const end = () => {
    // Once: a mouse leaves after the button is up, and what is played back twice fades a second time.
    touching.abort();
    fading.playbackRate = -0.5;
    fading.play();
  };
  for (const type of ['pointerup', 'pointercancel', 'pointerleave'])
    currentTarget.addEventListener(type, end, { signal: touching.signal });
}

const isStill = (props: object) =>
  Object.entries(props).every(
    ([name, value]) => value === undefined || STILL.has(name) || /^(aria-|accessibility)/.test(name),
  );
const STILL: ReadonlySet<string> = new Set([
  'children',
  'style',
  'testID',
  'pointerEvents',
  'id',
  'dataSet',
  'onKeyDownCapture',
]);

const none = { backgroundColor: 'transparent', border: '0 solid black', boxSizing: 'border-box' };
const bare = { listStyle: 'none', margin: 0, padding: 0, position: 'relative', textDecoration: 'none' };
const web = (style: object) => style;
/** As React Native's own have them. A name that ends with `$raw` makes one class, which gives way to all others. */
const styles = StyleSheet.create({
  view$raw: web({
    ...none,
    ...bare,
    alignContent: 'flex-start',
    alignItems: 'stretch',
    display: 'flex',
    flexBasis: 'auto',
    flexDirection: 'column',
    flexShrink: 0,
    minHeight: 0,
    minWidth: 0,
    zIndex: 0,
  }),
  touchable: web({ userSelect: 'none' }),
  enabled: web({ cursor: 'pointer', touchAction: 'manipulation' }),
  text$raw: web({
    ...none,
    ...bare,
    color: 'black',
    display: 'inline',
    font: '14px System',
    textAlign: 'start',
    whiteSpace: 'pre-wrap',
    wordWrap: 'break-word',
  }),
  oneLine: web({
    maxWidth: '100%',
    overflow: 'hidden',
    textOverflow: 'ellipsis',
    whiteSpace: 'nowrap',
    wordWrap: 'normal',
  }),
  someLines: web({
    display: '-webkit-box',
    maxWidth: '100%',
    overflow: 'clip',
    textOverflow: 'ellipsis',
    WebkitBoxOrient: 'vertical',
  }),
});
