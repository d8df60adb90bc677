/*
 * Puts a floating plus button on the screen whose single entry opens the club form for a new club.
 * `MultiActionButton` hands its plus icon to `renderComposeIcon`, which wraps it in the tooltip,
 * while the nested `ComposeButton` holds the label and the navigation.
 */
import { useNavigation } from '@react-navigation/native';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { TooltipKeys } from '@/model/guidance';
import { SignedInRoutes } from '@/model/routes';
import { ComposeButtonTooltip } from '@/modules/Consumables/ComposeButtonTooltip';
import { ComposeButton, ComposeButtonKeys } from '@/shared/composeMenu/ComposeButton';
import { MultiActionButton } from '@/shared/composeMenu/MultiActionButton';

/** The floating button that creates a club. */
export function ClubsComposeButton() {
  const navigation = useNavigation();
  // The label is stored as two translations, joined below with a line break, so a translator
  // decides where it is split.
  const lines = (['line1', 'line2'] as const).map((line) =>
    I18n.t(`client.components.composeButton.club.${line}`),
  );
  return (
    <MultiActionButton
      renderComposeIcon={(plus) => (
        <ComposeButtonTooltip tooltip={TooltipKeys.CLUBS_SCREEN_COMPOSE}>{plus}</ComposeButtonTooltip>
      )}
    >
      <ComposeButton
        name={ComposeButtonKeys.CLUB}
        icon={IconNames.Club}
        label={lines.join('\n')}
        onPress={() => navigation.navigate(SignedInRoutes.AddEditClub, { addClub: true })}
      />
    </MultiActionButton>
  );
}
