/*
 * Checks which style wins when a text component gets its look from several layers: the theme, the
 * component's defaults, its props, a further `styled` around it, and `style`. The texts are
 * rendered without a theme provider.
 */
import { render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import type { TextStyle } from 'react-native';
import { styled } from '@/shared/theme/styled';
import { Body, BodyLink, FontColors, LabelBlack, Title3 } from '.';

/**
 * Its margin of 4 differs from both the 8 of `Body` and the 0 passed as `mb` below, so the result
 * shows which layer won.
 */
const Notice = styled(Body)({ color: 'orange', marginBottom: 4 });

test.each<[string, typeof Body, ComponentProps<typeof Body>, TextStyle]>([
  ['a text follows the theme', Body, {}, { color: '#343434', marginBottom: 8 }],
  ['given props win', Body, { color: FontColors.red, mb: 0 }, { color: '#D92B2B', marginBottom: 0 }],
  ['a title has no margin', Title3, {}, { marginBottom: 0 }],
  ['a link keeps its colour', BodyLink, { color: 'gold' }, { color: '#264D6C', fontSize: 14 }],
  ['a black label is in capitals', LabelBlack, { textTransform: 'none' }, { textTransform: 'uppercase' }],
  ['a styled text', Notice, { mb: 0 }, { color: 'orange', marginBottom: 4, fontSize: 14 }],
  ['a given style wins', Notice, { style: { color: 'navy' } }, { color: 'navy' }],
])('%s', (_, Text, inputs, style) => {
  render(<Text {...inputs}>Ride</Text>);
  // Only the listed properties are compared; others may have any value.
  expect(screen.getByText('Ride')).toHaveStyle(style);
});
