/*
 * Collects feedback in a form whose values are kept as a draft, and sends it when the rider
 * presses save in the header. Each input passes a partial change to the draft, and the header
 * button follows from the draft's current values. Sending adds facts about the device and the
 * application to the form, then logs an event and shows a message. The id in the draft ties
 * repeated attempts together, so it must not change between them.
 */
import { useState } from 'react';
import { saveFeedback } from '@/api/reports';
import { Analytics, Prefixes } from '@/core/analytics';
import { configService } from '@/core/config/configService';
import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import { androidApiLevel, deviceInfo } from '@/platform/deviceInfo';
import { createUuid } from '@/platform/ids';
import { Checkbox } from '@/shared/forms/Checkbox';
import { FormFields, FormPage } from '@/shared/forms/FormPage';
import { Input } from '@/shared/forms/Input';
import { InputEmail } from '@/shared/forms/InputEmail';
import { Picker } from '@/shared/forms/Picker';
import { useFormDraft } from '@/shared/forms/useFormDraft';
import { useAsyncTask } from '@/shared/hooks/useAsyncTask';
import { useCloseScreen } from '@/shared/navigation/useCloseScreen';
import { useProfileFormHeader } from '@/shared/navigation/useFormHeader';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { useAppSelector } from '@/store/hooks';

/**
 * The prefix of the translation keys, not the texts themselves.
 */
const texts = 'client.moreTab.feedbackScreen';

interface FeedbackForm {
  /** In the rider's language. */
  readonly feedbackType: string;
  readonly feedbackDetails: string;
  readonly feedbackConsent: boolean;
  readonly contactEmail: string | null;
  /** The same for each retry, since the server may have saved the feedback although its response got lost. */
  readonly clientId: string;
}

/** Sends feedback about the application to its makers. */
export function FeedbackScreen() {
  const closeScreen = useCloseScreen();
  const notificationBar = useNotificationBar();
  const email = useAppSelector(({ auth }) => auth.user.email);
  // These are translated texts, and the chosen text itself becomes the form's feedbackType. A
  // draft written in another language therefore matches no option, and resume empties the choice
  // so that the rider picks again.
  const types = typeNumbers.map((number) => I18n.t(`${texts}.typeOptions.${number}`));
  // Passing createUuid itself lets React call it once, on the first render. Writing createUuid()
  // would make a new id on each render. A resumed draft keeps its old id, because resume copies
  // the old form over.
  const [clientId] = useState(createUuid);
  const { form, change, save } = useFormDraft<FeedbackForm, unknown>({
    name: 'feedback',
    isNew: true,
    initial: {
      feedbackType: '',
      feedbackDetails: '',
      feedbackConsent: true,
      contactEmail: '',
      clientId,
    },
    // The rider may have changed the language since.
    resume: ({ form: old }) => ({
      ...old,
      feedbackType: types.find((type) => type === old.feedbackType) ?? '',
    }),
    onSaved: closeScreen,
  });

  const [send, isSending] = useAsyncTask(
    async () => {
      const { feedbackType, feedbackConsent } = form;
      logger.warn(`Feedback: ${feedbackType}`);
      // The event and the success message below wait for this, so a rejection skips both. Where
      // androidApiLevel is null or undefined, osVersion is the leading number of the system
      // version: "17.5.1" gives 17.5.
      await save(() =>
        saveFeedback({
          ...form,
          osVersion: androidApiLevel ?? Number.parseFloat(deviceInfo.systemVersion),
          appVersion: configService.unsafeConfig().APP_VERSION,
          platform: deviceInfo.platformOs,
        }),
      );
      Analytics.logEvent(Prefixes.ACCOUNT)
        .feedback_sent()
        .sendWithParameters({ feedback_topic: feedbackType, contact_requested: String(feedbackConsent) });
      notificationBar.success(I18n.t(`${texts}.success`));
    },
    I18n.t(`${texts}.error`),
  );

  // Saving needs a type and some details. It is also disabled while a request runs, so a second
  // press can't send the form twice.
  useProfileFormHeader({
    title: I18n.t(`${texts}.title`),
    isDisabled: !form.feedbackType || !form.feedbackDetails || isSending,
    onSave: send,
  });

  // Withdrawing consent clears the address in the same change, so a form without consent can't
  // carry one. Giving consent again leaves null in place until the rider types, which is why the
  // input below falls back to an empty text.
  const toggleConsent = () =>
    change(form.feedbackConsent ? { feedbackConsent: false, contactEmail: null } : { feedbackConsent: true });

  return (
    <FormPage isSaving={isSending}>
      <FormFields>
        <Picker
          label={I18n.t(`${texts}.typeLabel`)}
          placeholder={I18n.t(`${texts}.selectLabel`)}
          options={types.map((type) => ({ value: type }))}
          selectedValue={form.feedbackType}
          onValueChange={(feedbackType) => change({ feedbackType })}
        />
        <Input
          multiline
          numberOfLines={3}
          label={I18n.t(`${texts}.detailsLabel`)}
          placeholder={I18n.t(`${texts}.detailsPlaceholder`)}
          value={form.feedbackDetails}
          onChangeText={(feedbackDetails) => change({ feedbackDetails })}
        />
        {!email && form.feedbackConsent && (
          <InputEmail
            validator="email"
            label={I18n.t(`${texts}.contactEmailLabel`)}
            subtext={I18n.t(`${texts}.contactEmailSubLabel`)}
            value={form.contactEmail ?? ''}
            onChangeText={(contactEmail) => change({ contactEmail })}
          />
        )}
        <Checkbox checked={form.feedbackConsent} onPress={toggleConsent}>
          {I18n.t(`${texts}.consentCheckBoxLabel`)}
        </Checkbox>
      </FormFields>
    </FormPage>
  );
}

/**
 * The last parts of the translation keys, so a new number needs a text under typeOptions. The
 * component reads this constant only when it renders, after the whole module has been evaluated,
 * so it may stand below it.
 */
const typeNumbers = ['0', '1', '2', '3', '4'] as const;
