/*
 * Lays out a ride's picture beside its title, day, duration and distance, and adds a note below if
 * the ride is private. The figures come from the ride's data through `useRideFigures`, and the
 * picture from a hook that gets the size at which it will be shown. The card does not handle
 * presses itself; that is left to whoever renders it.
 */
import { View } from 'react-native';
import { I18n } from '@/localization';
import { useFormatDate } from '@/localization/useFormatDate';
import { IconNames } from '@/model/drawings';
import { ActivityPrivacyMode } from '@/model/entities';
import { CacheImage } from '@/shared/components/CacheImage';
import { Icon } from '@/shared/icons/Icon';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { BodySmall, Title4, Title5 } from '@/shared/typography';
import { useWindowBreadth } from '@/shared/utilities/window';
import type { RidePost } from '../details/savedRide';
import { useFeaturedActivityImage } from '../mapImage';
import { StatTwo } from '../StatLevelTwo';
import { useRideFigures } from '../useRideFigures';

/** A ride's summary. */
export function PastRideCard({ activity }: { activity: RidePost }) {
  const { data, createdAt } = activity;
  const { textLowContrast } = useTheme();
  const formatDate = useFormatDate();
  const { duration, distance } = useRideFigures(data);
  // The picture is a square with a third of the window's breadth as its side: a breadth of 390
  // gives 130 by 130.
  const width = useWindowBreadth() / 3;
  const square = { width, height: width };
  // May be empty. The frame around the picture has the same fixed size, so the texts don't move
  // when a picture appears later.
  const picture = useFeaturedActivityImage(activity, square);
  return (
    <>
      <Row>
        <Frame style={square}>
          {picture ? <CacheImage isFading source={{ uri: picture }} style={square} /> : null}
        </Frame>
        <Texts>
          <Title numberOfLines={1}>{data.userContent.title}</Title>
          {createdAt ? <Day>{formatDate(createdAt, 'PPP')}</Day> : null}
          <StatTwo {...duration} />
          <StatTwo {...distance} />
        </Texts>
      </Row>
      {data.userContent.privacyMode === ActivityPrivacyMode.Private && (
        <Private>
          <Icon name={IconNames.Private} size={30} color={textLowContrast} />
          <Note>{I18n.t('client.activities.privateRideMessage')}</Note>
        </Private>
      )}
    </>
  );
}

const Row = styled(View)({ flexDirection: 'row' });
/**
 * Its colour fills the square as long as there is no picture, and while the picture fades in.
 */
const Frame = styled(View)((theme) => ({ backgroundColor: theme.flatInput }));
/**
 * Takes the width that the picture leaves. This limit also lets a long title be cut off after one
 * line instead of widening the row.
 */
const Texts = styled(View)({ flex: 1, justifyContent: 'center', paddingHorizontal: spacing(1.5) });
/** Leaves room for the menu button. */
const Title = styled(Title4)({ marginRight: spacing(5) });
const Day = styled(Title5)((theme) => ({
  marginBottom: spacing(1),
  textTransform: 'uppercase',
  color: theme.textHint,
}));
const Private = styled(View)({
  flexDirection: 'row',
  alignItems: 'center',
  gap: spacing(0.5),
  padding: spacing(0.5),
});
/**
 * Removes the text's bottom margin, which would push the note off the centre line of the icon.
 */
const Note = styled(BodySmall)({ marginBottom: 0 });
