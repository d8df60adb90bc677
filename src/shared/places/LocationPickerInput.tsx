/*
 * Turns typed text into a list of places to choose from. The text feeds the autocomplete search,
 * whose results `PredictionList` draws with `TextRow`; pressing a row starts a request through
 * `choice`. The parent owns `choice` and gets the finished place from it, so nothing is returned
 * here. Typing and choosing compete, and the later one wins.
 */
import { type ReactNode, useState } from 'react';
import { I18n } from '@/localization';
import { Container } from '@/shared/components/layout';
import { ThemedActivityIndicator } from '@/shared/components/spinners';
import { Touchable } from '@/shared/components/Touchable';
import { Input } from '@/shared/forms/Input';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { Body } from '@/shared/typography';
import { PredictionList, type PredictionRowProps } from './PredictionList';
import type { PlaceChoice } from './usePlaceChoice';
import { usePlacesAutocomplete } from './usePlacesAutocomplete';

interface LocationPickerInputProps {
  /**
   * Has to be the same object that a button in `children` uses, so that a new choice replaces the
   * pending one.
   */
  choice: PlaceChoice;
  /** Google's place types. */
  types?: string;
  autoFocus?: boolean;
  /** Shown over the field's right end. The typed text ends before it. */
  children?: ReactNode;
}

/** A text field that suggests matching places. */
export function LocationPickerInput({
  choice,
  types = '(cities)',
  autoFocus = false,
  children,
}: LocationPickerInputProps) {
  // Changes only by typing; choosing a place leaves it as it is.
  const [text, setText] = useState('');
  const search = usePlacesAutocomplete({ value: text, type: types });
  // Without the cancellation, a place chosen for the earlier text could still arrive and be
  // selected while the rider types on.
  function type(newText: string) {
    choice.cancel();
    setText(newText);
  }
  return (
    <Container>
      <Input
        container
        value={text}
        onChangeText={type}
        placeholder={I18n.t('client.moreTab.editProfileScreen.locationEntryPlaceholder')}
        placeholderTextColor={useTheme().textLowContrast}
        autoCorrect={false}
        autoComplete="off"
        returnKeyType="default"
        autoFocus={autoFocus}
        Icon={children}
      />
      <PredictionList search={search} Row={TextRow} choice={choice} />
    </Container>
  );
}

/**
 * Defined outside the component to keep its identity; otherwise each keystroke would mount the
 * rows anew.
 */
const TextRow = ({ name, isBusy, isLast, onPress }: PredictionRowProps) => (
  <Line
    accessibilityRole="button"
    aria-busy={isBusy}
    onPress={onPress}
    style={isLast && { borderBottomWidth: 0 }}
  >
    <Name>{name}</Name>
    {isBusy && <ThemedActivityIndicator />}
  </Line>
);

const Line = styled(Touchable)((theme) => ({
  flexDirection: 'row',
  alignItems: 'center',
  marginHorizontal: spacing(2),
  paddingVertical: spacing(3),
  borderBottomWidth: theme.borderWidth,
  borderColor: theme.textLowContrast,
}));
/**
 * Takes the width that is left, which puts the spinner at the row's right end.
 */
const Name = styled(Body)({ flex: 1, marginBottom: 0 });
