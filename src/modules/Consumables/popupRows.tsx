/*
 * Draws the rows of a popup card: picture, title and text, list of features, and buttons. Texts go
 * through `cardText`, which builds a translation key from the card's key and the place of the text
 * in the card. The rows keep no state. Only the action row has effects: it opens a screen and then
 * tells the card to close.
 */
import { CommonActions, useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { Analytics, Prefixes } from '@/core/analytics';
import { I18n } from '@/localization';
import type { IconNames } from '@/model/drawings';
import type { PopupRowType } from '@/model/guidance';
import type { PopupRow } from '@/model/records';
import type { SignedInRoutes } from '@/model/routes';
import { PrimaryButton } from '@/shared/components/buttons';
import { CacheImage } from '@/shared/components/CacheImage';
import { Icon } from '@/shared/icons/Icon';
import { imageFactory } from '@/shared/icons/imageFactory';
import { TransparentRow } from '@/shared/modals/TransparentBackgroundModal';
import { parseDestination } from '@/shared/navigation/destinations';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { Body, Title3 } from '@/shared/typography';

/**
 * Drops `type`, which the card has already used to choose the component.
 */
type RowOf<Type extends PopupRowType> = Omit<Extract<PopupRow, { type: Type }>, 'type'>;

interface CardProps {
  /** The card's key, which is part of its translation keys. */
  loadKey: string;
}

/** Falls back to the server's text where there is no translation. */
export const cardText = (loadKey: string, name: string, fallback: string) =>
  I18n.tWithFallback(`server.consumables.popupCards.${loadKey}.${name}`, fallback);

export function PopupHeroRow({ backgroundImage }: RowOf<PopupRowType.HERO>) {
  return <CacheImage source={imageFactory(backgroundImage)} style={{ aspectRatio: 1.65 }} />;
}

export function PopupTextRow({ loadKey, title, body }: CardProps & RowOf<PopupRowType.TEXT>) {
  return (
    <>
      <Title accessibilityRole="header" align="center">
        {cardText(loadKey, 'textRow.title', title)}
      </Title>
      <Text align="center">{cardText(loadKey, 'textRow.body', body)}</Text>
    </>
  );
}

export function PopupListRow({ loadKey, items }: CardProps & RowOf<PopupRowType.LIST>) {
  // Translations are found by position, so the first item uses `list.0`. A new order on the server
  // would pair the existing translations with other icons.
  return (
    <Features>
      {items.map(({ icon, text }, index) => (
        <FeatureIcon key={text} icon={icon} description={cardText(loadKey, `list.${index}`, text)} />
      ))}
    </Features>
  );
}

/**
 * Expects a finished text, as it knows no card key to translate with.
 */
export function FeatureIcon({ icon, description }: { icon: IconNames; description: string }) {
  const { textButtonSecondary } = useTheme();
  return (
    <Feature>
      <Icon name={icon} size={64} color={textButtonSecondary} />
      <Body align="center">{description}</Body>
    </Feature>
  );
}

/**
 * `profileId` is handed on to the opened screen, and `onDidPress` runs after every press, even if
 * no screen opens.
 */
interface PopupActionRowProps extends CardProps, RowOf<PopupRowType.ACTION> {
  profileId: string;
  onDidPress: () => void;
}

export function PopupActionRow({ loadKey, actions, profileId, onDidPress }: PopupActionRowProps) {
  const navigation = useNavigation();

  // The route comes from the server and may be absent. `parseDestination` turns it into a screen
  // with its parameters, or into nothing.
  function openScreen(routeName: SignedInRoutes | undefined) {
    // A card can't name a club: it leads to the form for a new one.
    const destination = parseDestination(routeName, { profileId, addClub: true });
    if (destination) {
      // Logged only when there is a destination, so a button that merely closes the card does not
      // count as navigation.
      Analytics.logEvent(Prefixes.CONSUMABLE).navigate().sendWithParameters({ routeName });
      navigation.dispatch(CommonActions.navigate(destination.name, destination.params));
    }
    // Outside the condition, so that a button without a usable route still closes the card.
    onDidPress();
  }

  // Empty entries are skipped but keep their index: if the first of two actions is null, the
  // second still uses the translation `actions.1`.
  return (
    <Actions>
      {actions.map(
        (action, index) =>
          action && (
            <PrimaryButton
              key={action.text}
              size="sm"
              title={cardText(loadKey, `actions.${index}`, action.text)}
              onPress={() => openScreen(action.routeName)}
            />
          ),
      )}
    </Actions>
  );
}

const Title = styled(Title3)({ padding: spacing(2) });
const Text = styled(Body)({ marginHorizontal: spacing(2) });
/**
 * Features that don't fit side by side continue on the next line.
 */
const Features = styled(TransparentRow)({
  flexWrap: 'wrap',
  justifyContent: 'space-evenly',
  padding: spacing(2),
});
const Feature = styled(View)({ alignItems: 'center', marginHorizontal: spacing(1) });
/**
 * Buttons wrap as well, and `gap` also separates the lines.
 */
const Actions = styled(TransparentRow)({
  flexWrap: 'wrap',
  justifyContent: 'center',
  gap: spacing(1),
  padding: spacing(2),
});
