/*
 * Opens a survey in a modal and decides what counts as having seen it. `Survey` stays mounted and
 * owns the lasting state: whether the answers were sent, and which address turned out to be
 * missing. `Form` draws the embed, logs the events and reports back through callbacks. Submitting
 * starts a delay that ends in `close`, dismissing calls `close` at once, and both mark the survey
 * as seen, whereas a missing form is only hidden.
 */
import { useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { Analytics, Prefixes } from '@/core/analytics';
import { useConfig } from '@/core/config/ConfigProvider';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { ConsumableType } from '@/model/guidance';
import { LocalErrorBoundary } from '@/shared/components/LocalErrorBoundary';
import { ThemedActivityIndicator } from '@/shared/components/spinners';
import { TypeformEmbed } from '@/shared/components/TypeformEmbed';
import { IconTouchArea } from '@/shared/components/touchAreas';
import { useTimeout } from '@/shared/hooks/useTimeout';
import { Icon } from '@/shared/icons/Icon';
import { TransparentBackgroundModal } from '@/shared/modals/TransparentBackgroundModal';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { colors } from '@/shared/theme/colors';
import { styled } from '@/shared/theme/styled';
import { withAlpha } from '@/shared/theme/withAlpha';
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
  // The wider type lets names that come from the server index the configuration. The values are
  // therefore unknown and are checked below.
  const config: Readonly<Record<string, unknown>> = useConfig();
  // Holds the address instead of a flag, so that a later survey with another address can still
  // open.
  const [missingUrl, setMissingUrl] = useState<string>();
  const [isSubmitted, setSubmitted] = useState(false);
  function close() {
    // `Survey` outlives the form. If this stayed true, the delay would not go back to null, and
    // the next survey could be closed by a timer meant for this one.
    setSubmitted(false);
    closeConsumable();
  }
  // Not in the form, which disappears when a link opens another screen: the rider would be asked again.
  useTimeout(close, isSubmitted ? THANKS_MS : null);
  // Comes after the timer, which thus keeps its delay while another screen hides the form.
  if (!isVisible || !consumable) return null;

  const { formUrl, formIsEnabled } = consumable.data.config;
  const url = config[formUrl];
  // The server names the entries: with `formUrl` "TYPEFORM_URL_FEEDBACK", the address is
  // `config.TYPEFORM_URL_FEEDBACK`. An unknown name gives undefined, and the survey stays hidden.
  // Nothing is marked as seen in any of these cases.
  if (typeof url !== 'string' || !url || !config[formIsEnabled] || url === missingUrl) return null;
  return (
    <Form
      key={consumable.key}
      url={url}
      consumableKey={consumable.key}
      onSubmit={() => setSubmitted(true)}
      onClose={close}
      // Not `close`: at the next start the survey may be there again.
      onMissing={() => setMissingUrl(url)}
    />
  );
}

/**
 * `onClose` uses the survey up, while `onMissing` leaves it among the available ones.
 */
interface FormProps {
  url: string;
  consumableKey: string;
  onSubmit: () => void;
  onClose: () => void;
  onMissing: () => void;
}

function Form({ url, consumableKey, onSubmit, onClose, onMissing }: FormProps) {
  const { location } = useMyProfile();
  const { width, height } = useWindowDimensions();
  // Starts as false for each survey, because the caller's `key` mounts a new form when the
  // consumable changes.
  const [isLoaded, setLoaded] = useState(false);

  const event = Analytics.logEvent(Prefixes.CONSUMABLE);
  const parameters = { url, consumableKey };

  // Leaves the form open, so that the rider can read the thank-you message until the timer in
  // `Survey` closes it.
  function submit() {
    event.submit_form().sendWithParameters(parameters);
    onSubmit();
  }

  function dismiss() {
    event.dismiss_form().sendWithParameters(parameters);
    onClose();
  }

  return (
    <TransparentBackgroundModal
      waitsForOthers
      isScrollable={false}
      label={I18n.t('client.moreTab.feedbackScreen.title')}
      onPress={dismiss}
      internalWrapperStyle={{ width: 0.95 * width, paddingBottom: 0 }}
    >
      <Corner
        accessibilityRole="button"
        accessibilityLabel={I18n.t('client.components.composeButton.close')}
        onPress={dismiss}
      >
        <Disc>
          <Icon name={IconNames.X} size={MARK_SIZE} color={colors.white} />
        </Disc>
      </Corner>
      <View style={{ height: 0.7 * height, flexShrink: 1 }}>
        <TypeformEmbed
          url={url}
          options={{ hideFooter: true, hideHeaders: true }}
          params={{ location: location?.humanized }}
          onLoad={() => setLoaded(true)}
          onSubmit={submit}
          onMissing={onMissing}
        />
        {!isLoaded && <Spinner size="large" />}
      </View>
    </TransparentBackgroundModal>
  );
}

/**
 * Half of it is the radius of the disc, which wraps the icon: 36 / 2 = 18 gives a circle.
 */
const MARK_SIZE = 36;
/** The touch area is larger than the mark, which is 5 points from the card's edges. */
const Corner = styled(IconTouchArea)({ position: 'absolute', zIndex: 1, top: 1, right: 1 });
/** Keeps the close button readable on any survey. */
const Disc = styled(View)({
  borderRadius: MARK_SIZE / 2,
  backgroundColor: withAlpha(colors.black, 60),
});
/**
 * Lies over the embed, which has to be mounted already in order to load.
 */
const Spinner = styled(ThemedActivityIndicator)({
  position: 'absolute',
  left: 0,
  right: 0,
  top: '50%',
  marginTop: -50,
});
