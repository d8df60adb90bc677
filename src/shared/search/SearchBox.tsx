/*
 * Passes what the rider types to the surrounding search, with a debounce, and then to the caller's
 * `onChange`. Clearing takes the same path without the debounce.
 */
import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { ClearableInput } from '@/shared/forms/ClearableInput';
import { Icon } from '@/shared/icons/Icon';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { useSearchScope } from './SearchScope';

/**
 * Also the left padding of the field, so that the text starts beside the icon and not under it.
 */
const ICON_SIZE = 44;

interface SearchBoxProps extends Omit<ComponentProps<typeof ClearableInput>, 'onChange' | 'onClear'> {
  onChange?: (text: string) => void;
  /** Called when the rider has pressed the clear button. */
  onClear?: () => void;
  /** The debounce time in milliseconds. */
  debounceTime?: number;
}

/** The text field of the surrounding search. */
export function SearchBox({ onChange, onClear, debounceTime = 100, style, ...input }: SearchBoxProps) {
  const search = useSearchScope();
  const { buttonSecondary } = useTheme();
  // Each key restarts the wait. With 100 ms, two keys 60 ms apart send one request, 160 ms after
  // the first.
  const type = (text: string) => {
    search.setQuery(text, debounceTime);
    onChange?.(text);
  };
  // Without a debounce time, `setQuery` replaces a pending timer, so the old text is no longer
  // searched. `onChange` gets the empty text before `onClear` runs.
  const clear = () => {
    search.setQuery('');
    onChange?.('');
    onClear?.();
  };
  // Callers can override the props above `{...input}`, but not the handlers below it, which keep
  // the search in step with the field.
  return (
    <View>
      <ClearableInput
        placeholder={I18n.t('client.components.searchBox.defaultPlaceholder')}
        spellCheck={false}
        autoCorrect={false}
        returnKeyType="search"
        {...input}
        style={[{ paddingLeft: ICON_SIZE }, style]}
        onChangeText={type}
        onClear={clear}
      />
      <OverField>
        <Icon name={IconNames.Search} size={ICON_SIZE} color={buttonSecondary} />
      </OverField>
    </View>
  );
}

/** Touches pass through to the field. */
const OverField = styled(View)({
  position: 'absolute',
  top: 0,
  bottom: 0,
  left: 0,
  justifyContent: 'center',
  pointerEvents: 'none',
});
