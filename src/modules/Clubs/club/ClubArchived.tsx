import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { I18n } from '@/localization';
import { SignedInRoutes } from '@/model/routes';
import { PrimaryButton } from '@/shared/components/buttons';
import { spacing } from '@/shared/theme/sizes';
import { ArchivedMessage } from './ArchivedMessage';

interface ClubArchivedProps {
  clubId: string;
  canUnarchive: boolean;
}

/** The archive notice on the club's page, with a button for riders who may unarchive the club. */
export function ClubArchived({ clubId, canUnarchive }: ClubArchivedProps) {
  const navigation = useNavigation();
  return (
    <View style={{ marginBottom: spacing(1) }}>
      <ArchivedMessage>
        {canUnarchive && (
          <PrimaryButton
            size="md"
            title={I18n.t('client.clubs.clubScreen.archivedBtn')}
            onPress={() => navigation.navigate(SignedInRoutes.ClubSettings, { clubId })}
          />
        )}
      </ArchivedMessage>
    </View>
  );
}
