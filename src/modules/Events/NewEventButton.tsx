/*
 * Places a round button in the bottom right corner, above the tab bar and the safe area, and
 * leaves it to `AboveCards` to make room for the event cards. A press navigates nowhere: it calls
 * the setter with which `EventsScreen` also ends the choice of a place.
 */
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { Touchable } from '@/shared/components/Touchable';
import { Icon } from '@/shared/icons/Icon';
import { colors } from '@/shared/theme/colors';
import { raised } from '@/shared/theme/shadows';
import { spacing, TABBAR_HEIGHT } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { AboveCards } from './AboveCards';
import { useToggleSelectorVisible } from './eventsSlice';

/**
 * Both width and height. The radius is half of it, 24, which turns the square into a circle.
 */
const SIZE = 48;

/** Begins a new event: first the rider chooses its place on the map. Stands in the "compose-button" portal. */
export function NewEventButton({ areCardsShown }: { areCardsShown: boolean }) {
  // Called from an arrow function below, so that the press event isn't passed on as its argument.
  const choosePlace = useToggleSelectorVisible();
  const { bottom, right } = useSafeAreaInsets();
  return (
    <Corner style={{ bottom: TABBAR_HEIGHT + bottom, right }}>
      <AboveCards side="right" areCardsShown={areCardsShown}>
        <Disc
          accessibilityRole="button"
          accessibilityLabel={I18n.t('client.components.composeButton.event')}
          onPress={() => choosePlace()}
        >
          <Icon name={IconNames.Plus} size={50} color={colors.white} />
        </Disc>
      </AboveCards>
    </Corner>
  );
}

// The portal lies behind the screens.
const Corner = styled(View)({ position: 'absolute', zIndex: 1 });
const Disc = styled(Touchable)((theme) => ({
  alignItems: 'center',
  justifyContent: 'center',
  width: SIZE,
  height: SIZE,
  margin: spacing(2),
  borderRadius: SIZE / 2,
  backgroundColor: theme.buttonPrimary,
  ...raised,
}));
