import { useNavigation } from '@react-navigation/native';
import { I18n } from '@/localization';
import { DomainObjects } from '@/model/entities';
import { SignedInRoutes } from '@/model/routes';
import { MoreButton } from '@/shared/components/MoreButton';
import { useDynamicActionSheet } from '@/shared/components/useDynamicActionSheet';
import { useBlockedProfilesContext } from '@/shared/profile/blocked/BlockedProfilesProvider';
import { useCanBlock } from '@/shared/profile/blocked/useCanBlock';

interface ConversationMenuProps {
  partner: string;
  userName: string;
}

/** The menu to report or block the partner. */
export function ConversationMenu({ partner, userName }: ConversationMenuProps) {
  const navigation = useNavigation();
  const canBlock = useCanBlock(partner);
  const { block } = useBlockedProfilesContext();

  const report = () =>
    navigation.navigate(SignedInRoutes.Report, {
      entityType: DomainObjects.Profile,
      reportedId: partner,
      profileId: partner,
      username: userName,
    });
  function blockAndLeave() {
    void block({ username: userName, sink: partner });
    navigation.goBack();
  }
  const [open] = useDynamicActionSheet({
    options: [
      { display: I18n.t('client.chat.options.report'), handler: report },
      {
        display: I18n.t('client.chat.options.block'),
        handler: blockAndLeave,
        condition: canBlock,
      },
    ],
  });
  return <MoreButton onPress={open} />;
}
