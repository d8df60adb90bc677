import { type KeyboardEvent, type MouseEvent, type PointerEvent, useContext } from 'react';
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
 * React Native for Web sets up gestures and measuring for every view and text, with ten hooks each, and
 * twenty for touchables. A list has hundreds of them. The views below render just the element, and fall back
 * to React Native for Web when they get props that need more.
 */

export function LightView({ onLayout, ...props }: ViewProps) {
  const isInText = useContext(TextAncestor);
  if (isInText || onLayout || !isStatic(props)) return <View onLayout={onLayout} {...props} />;
  return createElement('div', { ...props, style: [styles.view$raw, props.style] });
}

export function LightText({ numberOfLines, ...props }: TextProps) {
  const isInText = useContext(TextAncestor);
  const { children, style } = props;
  const isPlain = typeof children === 'string' || typeof children === 'number';
  const truncation = numberOfLines ? truncate(numberOfLines) : undefined;
  if (isInText || !isPlain || !isStatic(props))
    return <Text numberOfLines={numberOfLines} {...props} style={[truncation, style]} />;
  return createElement('div', { ...props, dir: 'auto', style: [styles.text$raw, truncation, style] });
}

const truncate = (lines: number) =>
  lines === 1 ? styles.oneLine : [styles.someLines, { WebkitLineClamp: lines }];

export function LightTouchable(props: TouchableOpacityProps) {
  const isInText = useContext(TextAncestor);
  const { activeOpacity = 0.2, disabled, focusable, onPress, style, ...others } = props;
  // Browsers don't support them.
  const { hitSlop: _hitSlop, accessible: _accessible, ...supported } = others;
  const { accessibilityActions: _actions, onAccessibilityAction: _onAction, ...rest } = supported;
  if (isInText || !isStatic(rest)) return <TouchableOpacity {...props} />;

  function press(event: MouseEvent) {
    const isButton = event.currentTarget.tagName === 'BUTTON';
    // The press must not reach a touchable around this one.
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

/** Makes Enter press the element, which browsers do for buttons only. */
function pressByKey(event: KeyboardEvent<HTMLElement>) {
  const { key, repeat, target, currentTarget } = event;
  if (key !== 'Enter' || target !== currentTarget || currentTarget.tagName === 'BUTTON') return;
  event.preventDefault();
  event.stopPropagation();
  if (!repeat) currentTarget.click();
}

/** The last touch that has faded a touchable. It doesn't fade the touchables around that one as well. */
let fadedTouch: Event | undefined;

function fade({ currentTarget, nativeEvent }: PointerEvent<HTMLElement>, opacity: number) {
  if (fadedTouch === nativeEvent || opacity === 1) return;
  fadedTouch = nativeEvent;
  const animation = currentTarget.animate({ opacity }, { duration: 100, fill: 'forwards' });
  const listeners = new AbortController();
  const fadeBack = () => {
    // Runs once: a mouse's `pointerleave` follows its `pointerup`, and reversing the animation twice would
    // fade it again.
    listeners.abort();
    animation.playbackRate = -0.5;
    animation.play();
  };
  for (const type of ['pointerup', 'pointercancel', 'pointerleave'])
    currentTarget.addEventListener(type, fadeBack, { signal: listeners.signal });
}

/** Whether the props need neither gestures nor measuring. */
const isStatic = (props: object) =>
  Object.entries(props).every(
    ([name, value]) => value === undefined || STATIC_PROPS.has(name) || /^(aria-|accessibility)/.test(name),
  );
const STATIC_PROPS: ReadonlySet<string> = new Set([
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
/**
 * The same styles as React Native for Web's own, except that cut texts keep the accents of the first line's capitals,
 * which are above the line in large texts. A name that ends with `$raw` makes a single class, which all other styles
 * override.
 */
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
    // Lets a text shrink beside others. Hidden overflow implies it, clipped overflow doesn't.
    minWidth: 0,
    overflowX: 'clip',
    overflowY: 'visible',
    textOverflow: 'ellipsis',
    whiteSpace: 'nowrap',
    wordWrap: 'normal',
  }),
  someLines: web({
    display: '-webkit-box',
    maxWidth: '100%',
    minWidth: 0,
    overflow: 'clip',
    overflowClipMargin: '0.3em',
    // Not below, where the next line would be visible.
    clipPath: 'inset(-0.3em 0 0)',
    textOverflow: 'ellipsis',
    WebkitBoxOrient: 'vertical',
  }),
});
