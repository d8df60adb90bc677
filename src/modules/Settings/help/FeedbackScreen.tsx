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
import { useForm } from '@/shared/forms/useForm';
import { useAsyncTask } from '@/shared/hooks/useAsyncTask';
import { useCloseScreen } from '@/shared/navigation/useCloseScreen';
import { useProfileFormHeader } from '@/shared/navigation/useFormHeader';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { useAppSelector } from '@/store/hooks';

const texts = 'client.moreTab.feedbackScreen';

interface FeedbackForm {
  feedbackType: string;
  feedbackDetails: string;
  feedbackConsent: boolean;
  contactEmail: string | null;
}

/** Sends feedback about the application to its makers. */
export function FeedbackScreen() {
  const closeScreen = useCloseScreen();
  const notificationBar = useNotificationBar();
  const email = useAppSelector(({ auth }) => auth.user.email);
  // The same for each retry, since the server may have saved the feedback although its response got lost.
  const [clientId] = useState(createUuid);
  const {
    serializedValues: form,
    formState,
    handleChange,
  } = useForm<FeedbackForm>({
    feedbackType: { validator: 'required' },
    feedbackDetails: { validator: 'required' },
    feedbackConsent: { initialValue: true },
    contactEmail: {},
  });

  const [send, isSending] = useAsyncTask(
    async () => {
      const { feedbackType, feedbackConsent } = form;
      logger.warn(`Feedback: ${feedbackType}`);
      await saveFeedback({
        ...form,
        clientId,
        osVersion: androidApiLevel ?? Number.parseFloat(deviceInfo.systemVersion),
        appVersion: configService.unsafeConfig().APP_VERSION,
        platform: deviceInfo.platformOs,
      });
      Analytics.logEvent(Prefixes.ACCOUNT)
        .feedback_sent()
        .sendWithParameters({ feedback_topic: feedbackType, contact_requested: String(feedbackConsent) });
      closeScreen();
      notificationBar.success(I18n.t(`${texts}.success`));
    },
    I18n.t(`${texts}.error`),
  );

  useProfileFormHeader({
    title: I18n.t(`${texts}.title`),
    isDisabled: !formState.isValid || isSending,
    onSave: send,
  });

  function toggleConsent() {
    if (form.feedbackConsent) handleChange('contactEmail')(null);
    handleChange('feedbackConsent')(!form.feedbackConsent);
  }

  return (
    <FormPage isSaving={isSending}>
      <FormFields>
        <Picker
          label={I18n.t(`${texts}.typeLabel`)}
          placeholder={I18n.t(`${texts}.selectLabel`)}
          options={feedbackTypes.map((type) => ({ value: I18n.t(`${texts}.typeOptions.${type}`) }))}
          selectedValue={form.feedbackType}
          onValueChange={handleChange('feedbackType')}
        />
        <Input
          multiline
          numberOfLines={3}
          label={I18n.t(`${texts}.detailsLabel`)}
          placeholder={I18n.t(`${texts}.detailsPlaceholder`)}
          value={form.feedbackDetails}
          onChangeText={handleChange('feedbackDetails')}
        />
        {!email && form.feedbackConsent && (
          <InputEmail
            validator="email"
            label={I18n.t(`${texts}.contactEmailLabel`)}
            subtext={I18n.t(`${texts}.contactEmailSubLabel`)}
            value={form.contactEmail ?? ''}
            onChangeText={handleChange('contactEmail')}
          />
        )}
        <Checkbox checked={form.feedbackConsent} onPress={toggleConsent}>
          {I18n.t(`${texts}.consentCheckBoxLabel`)}
        </Checkbox>
      </FormFields>
    </FormPage>
  );
}

/** The numbers of the texts. */
const feedbackTypes = ['0', '1', '2', '3', '4'] as const;
