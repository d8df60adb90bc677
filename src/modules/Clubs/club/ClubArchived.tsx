import { useNavigation } from '@react-navigation/native';
import { I18n } from '@/localization';
import { SignedInRoutes } from '@/model/routes';
import { PrimaryButton } from '@/shared/components/buttons';
import { ArchivedMessage } from './ArchivedMessage';

interface ClubArchivedProps {
  clubId: string;
  canRead: boolean;
  canUnarchive: boolean;
}

/** The archive notice on the club's page, with a button for riders who may unarchive the club. */
export function ClubArchived({ clubId, canRead, canUnarchive }: ClubArchivedProps) {
  const navigation = useNavigation();
  return (
    <ArchivedMessage canRead={canRead}>
      {canUnarchive && (
        <PrimaryButton
          size="md"
          title={I18n.t('client.clubs.clubScreen.archivedBtn')}
          onPress={() => navigation.navigate(SignedInRoutes.ClubSettings, { clubId })}
        />
      )}
    </ArchivedMessage>
  );
}
