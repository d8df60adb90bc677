import { I18n } from '@/localization';
import { ReservationStatus } from '@/model/entities';
import { Button, type ButtonProps } from '@/shared/components/buttons';
import { colors } from '@/shared/theme/colors';

interface RsvpButtonProps extends Pick<ButtonProps, 'onPress' | 'size'> {
  /** The rider's reservation. */
  value: ReservationStatus | null;
}

/**
 * Shows the rider's reservation for an event. Pressed, it opens a menu to choose it. Its green and yellow are the dark
 * ones: the white text can't be read on lighter ones.
 */
export function RsvpButton({ value, ...button }: RsvpButtonProps) {
  const status = 'client.events.reservationStatus';
  const [title, bgColor] =
    value === ReservationStatus.ACCEPTED
      ? [I18n.t(`${status}.going`), colors.green3]
      : value === ReservationStatus.INTERESTED
        ? [I18n.t(`${status}.interested`), colors.yellow3]
        : [I18n.t('client.events.rsvpButton'), colors.red2];
  return <Button {...button} title={title} color={colors.white} bgColor={bgColor} />;
}
