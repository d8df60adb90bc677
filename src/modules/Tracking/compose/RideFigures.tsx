/*
 * Lays out six figures in three rows: duration and distance, then elevations, then speeds.
 * useRideFigures works them out from the ride, and each result is spread into a StatLevelTwo.
 */
import { View } from 'react-native';
import { I18n } from '@/localization';
import type { FinishedRide } from '@/model/records';
import type { SavedRide } from '@/shared/navigation/routeParams';
import { styled } from '@/shared/theme/styled';
import { BodySmall } from '@/shared/typography';
import { Figures, StatLevelTwo } from '../StatLevelTwo';
import { useRideFigures } from '../useRideFigures';

const texts = 'client.activities.tracking.compose';

interface Props {
  ride: FinishedRide | SavedRide;
  /**
   * Comes from the form and not from the ride, so the switch takes effect here before anything is
   * saved. The speeds keep their place, but are passed on as disabled, below a message.
   */
  hideSpeeds: boolean;
}

/** The figures of a ride as other riders will see them. */
export function RideFigures({ ride, hideSpeeds }: Props) {
  // Duration is taken out because its suffix is changed: with a stat of 12 and a suffix of :34,
  // the suffix becomes 34 and the spoken text is 12:34.
  const { duration, ...figures } = useRideFigures(ride);
  return (
    <View>
      <Figures>
        <StatLevelTwo
          label={I18n.t(`${texts}.durationLbl`)}
          {...duration}
          // Smaller digits set the seconds apart here, and the colon is only read out.
          suffix={duration.suffix.replace(':', '')}
          spoken={duration.stat + duration.suffix}
        />
        <StatLevelTwo label={I18n.t(`${texts}.distanceLbl`)} {...figures.distance} />
      </Figures>
      <Figures>
        <StatLevelTwo label={I18n.t(`${texts}.maxElevation`)} {...figures.maxElevation} />
        <StatLevelTwo label={I18n.t(`${texts}.elevationGain`)} {...figures.elevationGain} />
      </Figures>
      {hideSpeeds && <Message>{I18n.t(`${texts}.hideSpeedMessage`)}</Message>}
      <Figures>
        <StatLevelTwo disabled={hideSpeeds} label={I18n.t(`${texts}.maxSpeedLbl`)} {...figures.maxSpeed} />
        <StatLevelTwo disabled={hideSpeeds} label={I18n.t(`${texts}.avgSpeedLbl`)} {...figures.avgSpeed} />
      </Figures>
    </View>
  );
}

const Message = styled(BodySmall)((theme) => ({ textAlign: 'center', color: theme.textLowContrast }));
