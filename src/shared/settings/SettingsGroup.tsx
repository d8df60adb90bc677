import { View } from 'react-native';
import { ToggleInput } from '@/shared/forms/ToggleInput';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Label } from '@/shared/typography';

export interface SettingsOption<Key extends string> {
  readonly key: Key;
  readonly title: string;
  readonly description?: string;
  readonly selected: boolean;
}

interface SettingsGroupProps<Key extends string> {
  header: string;
  options: readonly SettingsOption<Key>[];
  optionsChanged: (value: boolean, key: Key, index: number) => void;
  /** None of it can be changed now. */
  disableGroup?: boolean;
  /** Makes the header a switch of its own. */
  globalToggle?: boolean;
  globalToggleSelected?: boolean;
  globalToggleChange?: (value: boolean) => void;
}

/** Settings that belong together: each is on or off. */
export function SettingsGroup<Key extends string>({
  header,
  options,
  optionsChanged,
  disableGroup,
  globalToggle,
  globalToggleSelected,
  globalToggleChange = () => {},
}: SettingsGroupProps<Key>) {
  return (
    <Group>
      {globalToggle ? (
        <ToggleInput
          header
          label={header}
          value={globalToggleSelected}
          disabled={disableGroup}
          onValueChange={globalToggleChange}
        />
      ) : (
        <Header role="heading">{header}</Header>
      )}
      {options.map(({ key, title, description, selected }, index) => (
        <ToggleInput
          key={key}
          label={title}
          subtext={description}
          value={selected}
          disabled={disableGroup}
          onValueChange={(value) => optionsChanged(value, key, index)}
        />
      ))}
    </Group>
  );
}

const Group = styled(View)({ gap: spacing(2), padding: spacing(2) });
const Header = styled(Label)({ fontSize: 20, lineHeight: 24, marginBottom: 0, textTransform: 'uppercase' });
