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
import { RowTransparent } from '@/shared/components/layout';
import { Icon } from '@/shared/icons/Icon';
import { imageFactory } from '@/shared/icons/imageFactory';
import { parseDestination } from '@/shared/navigation/destinations';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { Body, BodySmall, Title3 } from '@/shared/typography';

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
    <Texts>
      <Title3 accessibilityRole="header" align="center">
        {cardText(loadKey, 'textRow.title', title)}
      </Title3>
      <Body align="center" mb={0}>
        {cardText(loadKey, 'textRow.body', body)}
      </Body>
    </Texts>
  );
}

export function PopupListRow({ loadKey, items }: CardProps & RowOf<PopupRowType.LIST>) {
  return (
    <Features>
      {items.map(({ icon, text }, index) => (
        <FeatureIcon key={text} icon={icon} description={cardText(loadKey, `list.${index}`, text)} />
      ))}
    </Features>
  );
}

export function FeatureIcon({ icon, description }: { icon: IconNames; description: string }) {
  const { textButtonSecondary } = useTheme();
  return (
    <Feature>
      <Icon name={icon} size={64} color={textButtonSecondary} />
      <BodySmall align="center" mb={0} maxFontSizeMultiplier={LIST_TEXT_LIMIT}>
        {description}
      </BodySmall>
    </Feature>
  );
}

interface PopupActionRowProps extends CardProps, RowOf<PopupRowType.ACTION> {
  profileId: string;
  onDidPress: () => void;
}

export function PopupActionRow({ loadKey, actions, profileId, onDidPress }: PopupActionRowProps) {
  const navigation = useNavigation();

  function openScreen(routeName: SignedInRoutes | undefined) {
    const destination = parseDestination(routeName, { profileId });
    if (destination) {
      Analytics.logEvent(Prefixes.CONSUMABLE).navigate().sendWithParameters({ routeName });
      navigation.dispatch(CommonActions.navigate(destination.name, destination.params));
    }
    onDidPress();
  }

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

const Texts = styled(View)({ gap: spacing(1), padding: spacing(2) });
const Features = styled(RowTransparent)({ paddingHorizontal: spacing(1), paddingBottom: spacing(2) });
/** Limits the text size: "Benachrichtigungen" and two other labels have to fit side by side on a small phone. */
const LIST_TEXT_LIMIT = 1.1;
/** Long words get more width than short ones. */
const Feature = styled(View)({
  flexGrow: 1,
  flexShrink: 1,
  alignItems: 'center',
  paddingHorizontal: spacing(0.25),
});
const Actions = styled(RowTransparent)({
  flexWrap: 'wrap',
  justifyContent: 'center',
  gap: spacing(1),
  paddingHorizontal: spacing(2),
  paddingBottom: spacing(2),
});
