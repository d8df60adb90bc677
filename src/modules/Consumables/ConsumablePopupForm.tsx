import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Analytics, Prefixes } from '@/core/analytics';
import { useConfig } from '@/core/config/ConfigProvider';
import { I18n } from '@/localization';
import { ConsumableType } from '@/model/guidance';
import { LocalErrorBoundary } from '@/shared/components/LocalErrorBoundary';
import { ThemedActivityIndicator } from '@/shared/components/spinners';
import { TypeformEmbed } from '@/shared/components/TypeformEmbed';
import { useTimeout } from '@/shared/hooks/useTimeout';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { Popup } from './Popup';
import { useConsumableByType } from './useConsumables';

/** How long the survey's thank-you message stays. */
const THANKS_MS = 3000;

/** A popup with a form of the survey service. It shows once, if the server has a survey for the rider. */
export const ConsumablePopupForm = () => (
  <LocalErrorBoundary>
    <Survey />
  </LocalErrorBoundary>
);

function Survey() {
  const { consumable, isVisible, closeConsumable } = useConsumableByType(ConsumableType.POPUPFORM);
  const config: Readonly<Record<string, unknown>> = useConfig();
  const [missingUrl, setMissingUrl] = useState<string>();
  if (!isVisible || !consumable) return null;

  const { formUrl, formIsEnabled } = consumable.data.config;
  const url = config[formUrl];
  if (typeof url !== 'string' || !url || !config[formIsEnabled] || url === missingUrl) return null;
  return (
    <Form
      key={consumable.key}
      url={url}
      consumableKey={consumable.key}
      onClose={closeConsumable}
      // Not `closeConsumable`: at the next start the survey may be there again.
      onMissing={() => setMissingUrl(url)}
    />
  );
}

interface FormProps {
  url: string;
  consumableKey: string;
  onClose: () => void;
  onMissing: () => void;
}

function Form({ url, consumableKey, onClose, onMissing }: FormProps) {
  const { location } = useMyProfile();
  const { background } = useTheme();
  const { width, height } = useWindowDimensions();
  const [isLoaded, setLoaded] = useState(false);
  const [isSubmitted, setSubmitted] = useState(false);
  useTimeout(onClose, isSubmitted ? THANKS_MS : null);

  const event = Analytics.logEvent(Prefixes.CONSUMABLE);
  const parameters = { url, consumableKey };

  function submit() {
    event.submit_form().sendWithParameters(parameters);
    setSubmitted(true);
  }

  function dismiss() {
    event.dismiss_form().sendWithParameters(parameters);
    onClose();
  }

  return (
    <Popup
      label={I18n.t('client.moreTab.feedbackScreen.title')}
      onClose={dismiss}
      style={{ width: 0.95 * width, maxWidth: 560, backgroundColor: background }}
      page={
        <View style={{ height: 0.7 * height, flexShrink: 1 }}>
          <TypeformEmbed
            url={url}
            options={{ hideFooter: true, hideHeaders: true }}
            params={{ location: location?.humanized }}
            onLoad={() => setLoaded(true)}
            onSubmit={submit}
            onMissing={onMissing}
          />
          {!isLoaded && <ThemedActivityIndicator size="large" style={StyleSheet.absoluteFill} />}
        </View>
      }
    />
  );
}
