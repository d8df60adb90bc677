import { render, screen } from '@testing-library/react-native';
import { styled } from '@/shared/theme/styled';
import { Body, BodyLink, FontColors, LabelBlack, Title3 } from '.';

const Notice = styled(Body)({ color: 'orange', marginBottom: 4 });

const ride = 'Ride';

test.each([
  ['a text follows the theme', () => <Body>{ride}</Body>, { color: '#343434', marginBottom: 8 }],
  [
    'its inputs',
    () => (
      <Body color={FontColors.red} mb={0}>
        {ride}
      </Body>
    ),
    { color: '#D92B2B', marginBottom: 0 },
  ],
  ['a title has no margin', () => <Title3>{ride}</Title3>, { marginBottom: 0 }],
  [
    'a link keeps its colour',
    () => <BodyLink color="gold">{ride}</BodyLink>,
    { color: '#5CA3CB', fontSize: 14 },
  ],
  [
    'a black label is in upper case',
    () => <LabelBlack textTransform="none">{ride}</LabelBlack>,
    { textTransform: 'uppercase' },
  ],
  [
    'a text made from another wins over its base, and the place of use over both',
    () => <Notice style={{ color: 'navy' }}>{ride}</Notice>,
    { color: 'navy', marginBottom: 4, fontSize: 14 },
  ],
])('%s', (_, Text, style) => {
  render(<Text />);
  expect(screen.getByText(ride)).toHaveStyle(style);
});
