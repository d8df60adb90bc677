import { type ComponentPropsWithRef, type ElementType, type ReactNode, useContext } from 'react';
import { type StyleProp, StyleSheet, View } from 'react-native';
import { LightView } from '@/platform/lightViews';
import { ThemeContext } from './ThemeProvider';
import type { ThemeConfig } from './themeConfigs';

type PropsOf<Base extends ElementType> = ComponentPropsWithRef<Base>;

/** The base's style as a single object. */
type StyleOf<Base extends ElementType> =
  PropsOf<Base> extends { style?: infer Style }
    ? StyleObject<Exclude<Style, (...args: never[]) => unknown>>
    : never;
type StyleObject<Style> = Style extends StyleProp<infer Fields> ? Extract<Fields, object> : never;

/**
 * A component with a style of its own, which is fixed or depends on the theme and the component's props:
 *
 *     const Thumbnail = styled(Image)({ width: spacing(4), height: spacing(4) });
 *     const Card = styled(View)((theme) => ({ backgroundColor: theme.background }));
 *     const Title = styled(Body)<{ isRead: boolean }>((theme, { isRead }) => ({ opacity: isRead ? 0.5 : 1 }));
 *
 * Where several set the same field, the last one wins: the base's style, then this one, then the `style` that is given
 * where the component is used. A field that is undefined leaves the base's as it is.
 */
export const styled =
  <Base extends ElementType>(Base: Base) =>
  <OwnProps extends object = object>(
    style: StyleOf<Base> | ((theme: ThemeConfig, props: PropsOf<Base> & OwnProps) => StyleOf<Base>),
  ): ((props: PropsOf<Base> & OwnProps) => ReactNode) =>
    build(Base, style as object | StyleFunction);

interface AnyProps {
  style?: StyleProp<object>;
}
type StyleFunction = (theme: ThemeConfig, props: AnyProps) => object;

/** The parts of a styled component, so that one built on another renders the innermost view directly. */
const definitions = new WeakMap<object, { Root: ElementType; styles: readonly (object | StyleFunction)[] }>();

function build(Base: ElementType, style: object | StyleFunction) {
  const definition = typeof Base === 'string' ? undefined : definitions.get(Base);
  const Root = definition?.Root ?? (Base === View ? LightView : Base);
  const styles = [...(definition?.styles ?? []), prepareStyle(style)];

  function Themed(props: AnyProps) {
    const theme = useContext(ThemeContext);
    const themedStyles = styles.map((style) => (typeof style === 'function' ? style(theme, props) : style));
    return <Root {...props} style={[themedStyles, props.style]} />;
  }
  // Doesn't subscribe to the theme, so that it doesn't render again when that changes.
  function Fixed(props: AnyProps) {
    return <Root {...props} style={[styles, props.style]} />;
  }

  const Styled = styles.some((style) => typeof style === 'function') ? Themed : Fixed;
  definitions.set(Styled, { Root, styles });
  return Styled;
}

/** Fixed styles are created once, those that depend only on the theme once per theme, and the others at each render. */
function prepareStyle(style: object | StyleFunction): object | StyleFunction {
  if (typeof style === 'object') return register(style);
  if (style.length > 1) return (theme, props) => withoutUndefined(style(theme, props));
  const byTheme = new Map<ThemeConfig, object>();
  return (theme, props) => {
    const themedStyle = byTheme.get(theme) ?? register(style(theme, props));
    byTheme.set(theme, themedStyle);
    return themedStyle;
  };
}

const register = (style: object) => StyleSheet.create({ style }).style;

const withoutUndefined = (style: object) =>
  Object.fromEntries(Object.entries(style).filter(([, value]) => value !== undefined));
