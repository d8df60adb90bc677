/*
 * Offers the rider's own position as one more option of a place chooser. A press hands the
 * position lookup to the `choice` of the parent, which runs it, passes the place on or shows the
 * error. The button keeps no state itself: it reads from `choice` whether its own lookup is the
 * pending one. `FindMeLabel` is content that a parent can pass as `children`.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { ThemedActivityIndicator } from '@/shared/components/spinners';
import { TouchArea } from '@/shared/components/touchAreas';
import { Icon } from '@/shared/icons/Icon';
import { getCurrentLocation } from '@/shared/location/position';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { LabelSmall } from '@/shared/typography';
import type { PlaceChoice } from './usePlaceChoice';

interface FindMeSelectorProps {
  choice: PlaceChoice;
  children: ReactNode;
}

/**
 * Shares `pendingId` with the ids of the suggested places, so it must not equal one of them.
 */
const MY_TOWN = 'my town';

/** A button that selects the town at the rider's position. */
export function FindMeSelector({ choice, children }: FindMeSelectorProps) {
  const isBusy = choice.pendingId === MY_TOWN;
  const selectMyTown = () =>
    choice.choose({
      id: MY_TOWN,
      find: getCurrentLocation,
      failure: I18n.t('client.components.locationSelector.errorFindMe'),
    });
  // The content turns transparent rather than being removed, so the button keeps its size under
  // the spinner. Disabling it prevents a second press from starting the lookup again.
  return (
    <TouchArea accessibilityRole="button" aria-busy={isBusy} disabled={isBusy} onPress={selectMyTown}>
      <View style={{ opacity: isBusy ? 0 : 1 }}>{children}</View>
      {isBusy && <Spinner />}
    </TouchArea>
  );
}

export function FindMeLabel() {
  const { textButtonPrimary } = useTheme();
  return (
    <Row>
      <Icon name={IconNames.LocationOn} size={20} color={textButtonPrimary} />
      <Text textTransform="uppercase">{I18n.t('client.components.findMe.label')}</Text>
    </Row>
  );
}

/**
 * Taken out of the layout, so that it lies over the hidden content instead of beside it.
 */
const Spinner = styled(ThemedActivityIndicator)({ position: 'absolute', alignSelf: 'center' });
const Row = styled(View)({
  flexDirection: 'row',
  alignItems: 'center',
  gap: spacing(0.5),
  // Keeps a distance to the clear button of the field beside it.
  paddingLeft: spacing(1),
});
const Text = styled(LabelSmall)((theme) => ({ marginBottom: 0, color: theme.textButtonPrimary }));
