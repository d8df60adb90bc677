import { View } from 'react-native';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { useDoubleTapGuard } from '@/platform/doubleTapGuard';
import { RoundButton } from '@/shared/components/RoundButton';
import { iconFactory } from '@/shared/icons/iconFactory';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { TrackingStatus } from '../trackingSlice';
import type { RideActions } from './useRideActions';

const texts = 'client.activities.tracking';

interface ControlsProps {
  status: TrackingStatus;
  actions: RideActions;
}

/**
 * Each control has a fixed place: resume is on the left, pause in the middle, finish on the right. So riders find them
 * without looking, and a double tap never hits another control.
 */
export function Controls({ status, actions }: ControlsProps) {
  const isCountingDown = actions.step === 'countdown';
  // Ignores touches for a moment: a second tap on Start would pause the ride when the countdown ends.
  useDoubleTapGuard(isCountingDown);
  if (isCountingDown) return <Row />;
  switch (status) {
    case TrackingStatus.NONE:
      return (
        <Row>
          <RoundButton size="lg" label={I18n.t(`${texts}.startBtn`)} onPress={actions.start} />
        </Row>
      );
    case TrackingStatus.PAUSED:
      return (
        <Row>
          <Third>
            <RoundButton
              size="md"
              Icon={iconFactory(IconNames.Resume)}
              color={colors.green}
              label={I18n.t(`${texts}.resumeBtn`)}
              onPress={actions.resume}
            />
          </Third>
          <Third />
          <Third>
            <RoundButton
              size="md"
              Icon={iconFactory(IconNames.Finish)}
              color={colors.red1}
              label={I18n.t(`${texts}.finishBtn`)}
              onPress={actions.finish}
            />
          </Third>
        </Row>
      );
    default:
      return (
        <Row>
          <RoundButton
            size="md"
            Icon={iconFactory(IconNames.Pause)}
            color={colors.blue2}
            label={I18n.t(`${texts}.pauseBtn`)}
            onPress={actions.pause}
          />
        </Row>
      );
  }
}

export const CONTROLS_HEIGHT = spacing(18);

const Row = styled(View)({
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'center',
  height: CONTROLS_HEIGHT,
});
const Third = styled(View)({ flex: 1 });
