import { StyleSheet } from 'react-native';
import createElement from 'react-native-web/dist/exports/createElement';
import type { LightSpinnerProps } from './LightSpinner';

/** A single element: React Native for Web's spinner has five, and a list that is thrown creates many. */
export const LightSpinner = ({ color, accessibilityLabel }: LightSpinnerProps) =>
  createElement('div', {
    role: 'progressbar',
    'aria-label': accessibilityLabel,
    style: [styles.circle, { borderColor: `${color}33`, borderTopColor: color }],
  });

const web = (style: object) => style;
const styles = StyleSheet.create({
  circle: web({
    boxSizing: 'border-box',
    width: 20,
    height: 20,
    borderWidth: 2.5,
    borderStyle: 'solid',
    borderRadius: 10,
    animationDuration: '0.75s',
    animationKeyframes: [{ '0%': { transform: 'rotate(0deg)' }, '100%': { transform: 'rotate(360deg)' } }],
    animationTimingFunction: 'linear',
    animationIterationCount: 'infinite',
  }),
});
