/*
 * Renders a header and a switch for each option. It keeps no state of its own: values come in
 * through the props and changes go out through the callbacks, so a switch shows its new value once
 * the parent passes it back.
 */
import { View } from 'react-native';
import { ToggleInput } from '@/shared/forms/ToggleInput';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Title4 } from '@/shared/typography';

interface SettingsOption<Key extends string> {
  /**
   * Must be unique within the group, since it identifies the row for React and is handed back on a
   * change.
   */
  readonly key: Key;
  readonly title: string;
  readonly description?: string;
  readonly selected: boolean;
}

interface SettingsGroupProps<Key extends string> {
  header: string;
  options: readonly SettingsOption<Key>[];
  /**
   * Receives the new value, then the key and the position of the option in the list.
   */
  optionsChanged: (value: boolean, key: Key, index: number) => void;
  /** Disables the whole group. */
  disableGroup?: boolean;
  /** Adds a switch for the whole group to the header. */
  globalToggle?: boolean;
  /**
   * Has an effect only together with globalToggle, as does the callback below.
   */
  globalToggleSelected?: boolean;
  globalToggleChange?: (value: boolean) => void;
}

/** A group of related switches. */
export function SettingsGroup<Key extends string>({
  header,
  options,
  optionsChanged,
  disableGroup,
  globalToggle,
  globalToggleSelected,
  globalToggleChange = () => {},
}: SettingsGroupProps<Key>) {
  // The header is either a switch or a plain heading. Disabling the group also disables the
  // header's switch.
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
        <Title4 role="heading" textTransform="uppercase">
          {header}
        </Title4>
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
