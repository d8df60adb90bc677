import { useNavigation } from '@react-navigation/native';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { TooltipKeys } from '@/model/guidance';
import { SignedInRoutes } from '@/model/routes';
import { ConsumableTooltip } from '@/modules/Consumables/ConsumableTooltip';
import { ComposeButton, ComposeButtonKeys } from '@/shared/composeMenu/ComposeButton';
import { MultiActionButton } from '@/shared/composeMenu/MultiActionButton';

/** The floating button that creates a club. */
export function ClubsComposeButton() {
  const navigation = useNavigation();
  const lines = (['line1', 'line2'] as const).map((line) =>
    I18n.t(`client.components.composeButton.club.${line}`),
  );
  return (
    <MultiActionButton
      renderComposeIcon={(plus) => (
        <ConsumableTooltip loadKey={TooltipKeys.CLUBS_SCREEN_COMPOSE}>{plus}</ConsumableTooltip>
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
