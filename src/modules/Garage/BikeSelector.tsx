/*
 * Keeps the bike's details in two places at once: `useForm` holds the values that the fields show,
 * and each change is also passed to the parent through `setBike`. Year and nickname report their
 * changes directly, while make and model go through `getFieldProps`, which adds search analytics
 * and tells typing apart from choosing a suggestion. Choosing a make also narrows the suggestions
 * for the model. The parent learns through `onValidate` whether both required fields are filled.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { Analytics, Prefixes } from '@/core/analytics';
import { I18n } from '@/localization';
import type { Bike } from '@/model/records';
import { Fields } from '@/shared/forms/formControls';
import { Input } from '@/shared/forms/Input';
import { Picker } from '@/shared/forms/Picker';
import { useForm } from '@/shared/forms/useForm';
import { valueFilter } from '@/shared/search/filters';
import { sendInputSearchAnalytic } from '@/shared/search/searchAnalytics';
import { Typeahead } from './Typeahead';

type BikeDetails = Pick<Bike, 'year' | 'make' | 'model' | 'nickname'>;

/**
 * Generic so that a caller can pass a record with more fields than these four and get its own type
 * back in `setBike`.
 */
interface Props<Details extends BikeDetails> {
  /** What the form starts with. */
  bike: Details;
  /** Takes an updater: a function from the previous details to the next ones. */
  setBike: (change: (previous: Details) => Details) => void;
  /** Called on mount, and whenever the form becomes valid or invalid. */
  onValidate?: (isValid: boolean) => void;
}

const FIRST_YEAR = 1915;
/**
 * Computed once, when the module loads. If the current year is 2024, the last year is 2025 and the
 * list has 2025 - 1915 + 1 = 111 entries, from index 0 for 1915 to index 110 for 2025.
 */
const lastYear = new Date().getFullYear() + 1;
const years = Array.from({ length: lastYear - FIRST_YEAR + 1 }, (_, index) => {
  const year = String(FIRST_YEAR + index);
  return { value: year, label: year };
});

const search = Analytics.logEvent(Prefixes.SEARCH);

/** The form for a bike's year, make, model and nickname. Make and model are searched for while the rider types. */
export function BikeSelector<Details extends BikeDetails>({ bike, setBike, onValidate }: Props<Details>) {
  const modelField = useRef<TextInput>(null);
  const nicknameField = useRef<TextInput>(null);
  // Undefined until the rider picks a suggested make, and until then the model field searches
  // without a filter.
  const [modelFilter, setModelFilter] = useState<string>();
  // The `bike` prop gives only the initial values. Changes are merged into the parent's latest
  // details one key at a time, so two quick changes do not overwrite each other and the record's
  // other fields survive.
  const { serializedValues, formState, handleChange } = useForm<Required<BikeDetails>>(
    {
      year: { initialValue: bike.year },
      make: { initialValue: bike.make, validator: 'required' },
      model: { initialValue: bike.model, validator: 'required' },
      nickname: { initialValue: bike.nickname },
    },
    (key, value) => setBike((previous) => ({ ...previous, [key]: value })),
  );
  // An effect event calls the latest `onValidate` without being a dependency, so a parent that
  // passes a new function on each render does not trigger extra reports.
  const reportValidity = useEffectEvent((isValid: boolean) => onValidate?.(isValid));
  useEffect(() => reportValidity(formState.isValid), [formState.isValid]);

  const getFieldProps = (key: 'make' | 'model') => ({
    label: I18n.t(`client.profileV2.labels.${key}`),
    value: serializedValues[key],
    // The context is set before the form changes, so it holds the typed text when `onSelect` later
    // sends its event with `applyContext`.
    onChangeText(text: string) {
      Analytics.setContext(Prefixes.SEARCH, { searchText: text, index: key });
      sendInputSearchAnalytic(text, key);
      handleChange(key)(text);
    },
    onSelect(name: string) {
      // Once the make is known, only its models are suggested.
      if (key === 'make') setModelFilter(valueFilter('make', name));
      handleChange(key)(name);
      search
        .conversion()
        .sendWithParameters({ actionType: 'select', actionValue: name }, { applyContext: true });
    },
  });

  return (
    <Fields>
      <Picker
        label={I18n.t('client.profileV2.labels.year')}
        placeholder={I18n.t('client.moreTab.profileScreen.bikeLabels.chooseYearSelect')}
        options={years}
        selectedValue={serializedValues.year}
        onValueChange={handleChange('year')}
      />
      <Typeahead
        {...getFieldProps('make')}
        next={modelField}
        placeholder={I18n.t('client.profileV2.labels.placeholderMake')}
        indexName="makes"
      />
      <Typeahead
        {...getFieldProps('model')}
        ref={modelField}
        next={nicknameField}
        placeholder={I18n.t('client.profileV2.labels.placeholderModel')}
        indexName="models"
        filters={modelFilter}
      />
      <Input
        ref={nicknameField}
        label={I18n.t('client.profileV2.labels.nickname')}
        placeholder={I18n.t('client.profileV2.instructions.nickname')}
        value={serializedValues.nickname}
        onChangeText={handleChange('nickname')}
      />
    </Fields>
  );
}
