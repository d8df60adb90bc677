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
  hideSpeeds: boolean;
}

/** The figures of a ride as other riders will see them. */
export function RideFigures({ ride, hideSpeeds }: Props) {
  const figures = useRideFigures(ride);
  return (
    <>
      <Figures>
        <StatLevelTwo label={I18n.t(`${texts}.durationLbl`)} {...figures.duration} />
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
    </>
  );
}

const Message = styled(BodySmall)((theme) => ({ color: theme.textLowContrast }));
