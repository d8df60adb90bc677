/*
 * Shows an empty form for a new club, or loads an existing club by its id and fills the form from
 * that, and records a different screen view for each case.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { I18n } from '@/localization';
import type { Club } from '@/model/records';
import { useScreenView } from '@/shared/hooks/useScreenView';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { withArchiveCheck } from '../club/ArchivedMessage';
import { withClubProfile } from '../withClubProfile';
import { AddEditClubComponent } from './AddEditClubComponent';

/** Creates a club, or edits one. */
export function AddEditClubScreenV2({ route }: NativeStackScreenProps<SignedInParams, 'AddEditClub'>) {
  const { addClub = false, clubId = '' } = route.params ?? {};
  useScreenView(addClub ? 'club_add_club' : 'club_edit_club');
  return addClub ? <AddEditClubComponent /> : <LoadedClubEditor clubId={clubId} />;
}

/**
 * Built once, outside the render: a component made while rendering would be a new type each time,
 * and React would remount the form and lose its state.
 */
const LoadedClubEditor = withClubProfile(() => ({
  notFoundMessage: I18n.t('client.clubs.addEditClubScreen.notFound'),
}))(withArchiveCheck<{ club: Club }>(AddEditClubComponent));
