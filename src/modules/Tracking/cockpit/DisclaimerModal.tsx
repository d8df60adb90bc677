/*
 * Asks the rider to accept a warning and reports the answer through two callbacks. It keeps no
 * state: the parent decides when it is visible and has to hide it after either answer.
 */
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { DarkButton, TextButton } from '@/shared/components/buttons';
import { InlineAlert } from '@/shared/components/InlineAlert';
import { Icon } from '@/shared/icons/Icon';
import { AlertModal } from '@/shared/modals/AlertModal';
import { colors } from '@/shared/theme/colors';
import { BodyLarge, Title2 } from '@/shared/typography';
import { Buttons } from './preRideLayout';

const texts = 'client.activities.tracking.waiver';

interface DisclaimerModalProps {
  isVisible: boolean;
  /**
   * Called by the confirming button alone.
   */
  onConfirm: () => void;
  /**
   * Called by the cancel button and also when the modal is closed in another way, so dismissing it
   * doesn't count as consent.
   */
  onCancel: () => void;
}

/** Shown before every ride. */
export function DisclaimerModal({ isVisible, onConfirm, onCancel }: DisclaimerModalProps) {
  // Used twice, as the label of the modal and as its visible heading, so both stay the same.
  const title = I18n.t(`${texts}.title`);
  return (
    <AlertModal
      isOpen={isVisible}
      label={title}
      onClose={onCancel}
      style={{ backgroundColor: colors.yellow1 }}
      footer={
        <InlineAlert type="warning">
          <Buttons>
            <TextButton title={I18n.t(`${texts}.cancel`)} color={colors.darkGray} onPress={onCancel} />
            <DarkButton title={I18n.t(`${texts}.ok`)} onPress={onConfirm} />
          </Buttons>
        </InlineAlert>
      }
    >
      <InlineAlert type="warning">
        <Icon name={IconNames.Warning} size={100} />
        <Title2 textTransform="uppercase">{title}</Title2>
        <BodyLarge align="center">{I18n.t(`${texts}.message`)}</BodyLarge>
      </InlineAlert>
    </AlertModal>
  );
}
