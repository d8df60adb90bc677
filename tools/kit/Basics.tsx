import { View } from 'react-native';
import { colors } from '@/shared/theme/colors';
import { useTheme } from '@/shared/theme/ThemeProvider';
import * as typography from '@/shared/typography';
import { Example, Group } from './Group';

const { FontColors, ...scale } = typography;
const { Body, BodyTiny } = typography;

export function Basics() {
  const theme = useTheme();
  return (
    <>
      <Group title="Typography">
        {Object.entries(scale).map(([name, Text]) => (
          <Text key={name} mb={8}>
            {name}
          </Text>
        ))}
        <Example name="FontColors">
          {Object.entries(FontColors).map(([name, color]) => (
            <Body key={name} color={color} mb={0}>
              {name}
            </Body>
          ))}
        </Example>
      </Group>
      <Group title="Colours">
        <Example name="The theme's">
          {Object.entries(theme).map(([name, color]) => (
            <Swatch key={name} name={name} color={color} />
          ))}
        </Example>
        <Example name="The palette">
          {Object.entries(colors).map(([name, color]) => (
            <Swatch key={name} name={name} color={color} />
          ))}
        </Example>
      </Group>
    </>
  );
}

function Swatch({ name, color }: { name: string; color: string | number }) {
  if (typeof color === 'number') return null;
  return (
    <View style={{ width: 81 }}>
      <View
        style={{
          height: 32,
          borderWidth: 1,
          borderColor: colors.gray,
          borderRadius: 8,
          backgroundColor: color,
        }}
      />
      <BodyTiny numberOfLines={1} mb={0}>
        {name}
      </BodyTiny>
    </View>
  );
}
