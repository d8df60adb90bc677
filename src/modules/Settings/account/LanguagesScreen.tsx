/*
 * Lets the rider pick a language in a form and applies it only on save. The picker changes a local
 * `tag`; the header's save button runs a task that loads the locale, reports the result and, if
 * the new language is in force, resets navigation to the feed.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Analytics, Prefixes } from '@/core/analytics';
import { I18n } from '@/localization';
import { useLocalization } from '@/localization/LocalizationProvider';
import { SignedInRoutes } from '@/model/routes';
import { FormFields, FormPage } from '@/shared/forms/FormPage';
import { Picker } from '@/shared/forms/Picker';
import { useAsyncTask } from '@/shared/hooks/useAsyncTask';
import { TopLevelNavigation } from '@/shared/navigation/TopLevelNavigation';
import { useFormHeader } from '@/shared/navigation/useFormHeader';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';

const texts = 'client.languages.settings';

/** Lets the rider choose the application's language. */
export function LanguagesScreen() {
  const navigation = useNavigation();
  const notificationBar = useNotificationBar();
  const { currentLocale, locales, setLocale } = useLocalization();
  // Separate from the current locale until saved. The save button stays disabled while the two are
  // equal, for example right after opening.
  const [tag, setTag] = useState(currentLocale.languageTag);

  const [save, isSaving] = useAsyncTask(
    async () => {
      const event = Analytics.logEvent(Prefixes.LOCALIZATION);
      // The rider may have left the page while the language was loading, and be writing something.
      if (!(await setLocale(tag, navigation.isFocused))) {
        event.error().sendWithParameters({ context: 'change-language' });
        // Leaves the task before the success message and the reset. `useAsyncTask` has been given
        // the error text for this case.
        throw new Error(`Brumo does not speak "${tag}" yet`);
      }
      // Looked up after `setLocale`, so the message is in the language that is then in force.
      notificationBar.success(I18n.t(`${texts}.success`));
      event.changeLanguage().sendWithParameters({ languageTag: tag });
      // Success alone does not prove that the language was switched. If "de" was chosen but `I18n`
      // still has "en", the rider stays where they are instead of being moved to the feed.
      if (I18n.getLocale().languageTag !== tag) return;
      // A change of language remounts all screens. With `navigate`, the feed would be visible, but not focused.
      TopLevelNavigation.reset(SignedInRoutes.Main, { screen: 'Feed' });
    },
    I18n.t(`${texts}.error`),
    'Localization',
  );

  useFormHeader({
    title: I18n.t('client.languages.screenTitle'),
    isDisabled: tag === currentLocale.languageTag || isSaving,
    onSave: save,
  });

  return (
    <FormPage isSaving={isSaving}>
      <FormFields>
        <Picker
          hideDefaultOption
          label={I18n.t(`${texts}.label`)}
          subtext={I18n.t(`${texts}.subtext`)}
          options={locales.map(({ languageTag }) => ({
            value: languageTag,
            label: I18n.tWithFallback(`${texts}.options.${languageTag}`, languageTag),
          }))}
          selectedValue={tag}
          onValueChange={setTag}
        />
      </FormFields>
    </FormPage>
  );
}
