import { type ComponentPropsWithRef, type ElementType, type ReactNode, useContext } from 'react';
import type { StyleProp } from 'react-native';
import { ThemeContext } from './ThemeProvider';
import type { ThemeConfig } from './themeConfigs';

type PropsOf<Base extends ElementType> = ComponentPropsWithRef<Base>;

/** The plain form of the base's style: what may stand in one object. */
type StyleOf<Base extends ElementType> =
  PropsOf<Base> extends { style?: infer Style }
    ? Plain<Exclude<Style, (...args: never[]) => unknown>>
    : never;
type Plain<Style> = Style extends StyleProp<infer Fields> ? Extract<Fields, object> : never;

/**
 * A component with a style of its own, fixed or made from the theme and the component's inputs:
 *
 *     const Thumbnail = styled(Image)({ width: spacing(4), height: spacing(4) });
 *     const Card = styled(View)((theme) => ({ backgroundColor: theme.background }));
 *     const Title = styled(Body)<{ isRead: boolean }>((theme, { isRead }) => ({ opacity: isRead ? 0.5 : 1 }));
 *
 * Where several set the same field, the last one wins: the base's style, then this one, then the `style` that is given
 * where the component is used.
 */
export const styled =
  <Base extends ElementType>(Base: Base) =>
  <Inputs extends object = object>(
    style: StyleOf<Base> | ((theme: ThemeConfig, props: PropsOf<Base> & Inputs) => StyleOf<Base>),
  ): ((props: PropsOf<Base> & Inputs) => ReactNode) =>
    build(Base, style as Rule);

interface AnyProps {
  style?: StyleProp<object>;
}
type Rule = object | ((theme: ThemeConfig, props: AnyProps) => object);

/** What a styled component is made of, so that one built upon it draws the innermost view at once. */
const recipes = new WeakMap<object, { Root: ElementType; rules: readonly Rule[] }>();

function build(Base: ElementType, rule: Rule) {
  const recipe = typeof Base === 'string' ? undefined : recipes.get(Base);
  const Root = recipe?.Root ?? Base;
  const rules = [...(recipe?.rules ?? []), rule];

  function Themed(props: AnyProps) {
    const theme = useContext(ThemeContext);
    const styles = rules.map((rule) => (typeof rule === 'function' ? rule(theme, props) : rule));
    return <Root {...props} style={[styles, props.style]} />;
  }
  // Does not read the theme, and so isn't drawn again when it changes.
  function Fixed(props: AnyProps) {
    return <Root {...props} style={[rules, props.style]} />;
  }

  const Styled = rules.some((rule) => typeof rule === 'function') ? Themed : Fixed;
  recipes.set(Styled, { Root, rules });
  return Styled;
}
