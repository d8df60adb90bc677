import { render, screen } from '@testing-library/react-native';
import { StyleSheet, type TextStyle } from 'react-native';
import { DenseText as Text } from './texts';

test.each<TextStyle>([{ marginTop: 8 }, { marginVertical: 8 }, { margin: 8 }, { padding: 8 }])(
  'has room for accents above the first line, which stays where it is: %j',
  (space) => {
    render(<Text style={[{ fontSize: 30, lineHeight: 32 }, space]}>ÄRA</Text>);
    const { paddingTop, marginTop } = StyleSheet.flatten(screen.getByText('ÄRA').props.style);
    expect(paddingTop).toBeGreaterThan(7);
    expect(paddingTop + marginTop).toBeCloseTo(8);
  },
);
