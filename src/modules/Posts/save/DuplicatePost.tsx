import { View } from 'react-native';
import { useConfig } from '@/core/config/ConfigProvider';
import { I18n } from '@/localization';
import type { MyClub } from '@/model/records';
import { databasePath } from '@/platform/realtimeDatabase';
import { LineWithLeftMargin } from '@/shared/components/lines';
import { InputLabel } from '@/shared/forms/formControls';
import { ToggleInput } from '@/shared/forms/ToggleInput';
import { useMyProfileId } from '@/shared/profile/useMyProfile';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { BodySmall, Label } from '@/shared/typography';
import { orderedTransform } from '@/shared/utilities/orderedTransform';
import { withFirebase } from '@/shared/withFirebase';
import { Section } from './Section';

/** The fields of a club that are needed to copy a post into it. */
export type SelectedClub = Pick<MyClub, '_id' | 'name'>;

interface Props {
  selectedClubs: readonly SelectedClub[];
  onClubChange: (club: SelectedClub, isSelected: boolean) => void;
}

/** Lets the rider choose clubs that get a copy of the post. Hidden for riders without a club. */
export function DuplicatePost(props: Props) {
  return <ClubChoice {...props} riderId={useMyProfileId()} />;
}

const ClubChoice = withFirebase<Props & { riderId: string }, 'clubs', readonly MyClub[]>(
  ({ riderId }) => ({
    ref: databasePath('clubs', 'users', riderId),
    propName: 'clubs',
    orderByChild: 'name',
    direction: 'asc',
    limit: 50,
    dataOnly: true,
  }),
  orderedTransform,
)(({ clubs = [], selectedClubs, onClubChange }) => {
  const { DUPLICATE_POST_LIMIT: limit } = useConfig();
  const activeClubs = clubs.filter(({ archived }) => !archived);
  if (activeClubs.length === 0) return null;

  const isLimitReached = selectedClubs.length >= limit;
  return (
    <>
      <Separator />
      <Section>
        <Label mb={0} textTransform="uppercase">
          {I18n.t('client.newsFeedTab.duplicatePost.label', { limit })}
        </Label>
        <BodySmall>
          {I18n.t('client.newsFeedTab.duplicatePost.selected', { selected: selectedClubs.length, limit })}
        </BodySmall>
        {activeClubs
          .filter((club) => !club.isPostDuplicationDisabled)
          .map((club) => {
            const isSelected = selectedClubs.some(({ _id }) => _id === club._id);
            return (
              <ToggleInput
                key={club._id}
                label={club.name}
                value={isSelected}
                disabled={isLimitReached && !isSelected}
                onValueChange={(isOn) => onClubChange(club, isOn)}
              />
            );
          })}
        {activeClubs
          .filter((club) => club.isPostDuplicationDisabled)
          .map(({ _id, name }) => (
            <DisabledClub key={_id}>
              <InputLabel style={{ marginBottom: 0 }}>{name}</InputLabel>
              <BodySmall mb={0}>{I18n.t('client.newsFeedTab.duplicatePost.disabledWarning')}</BodySmall>
            </DisabledClub>
          ))}
      </Section>
    </>
  );
});

const Separator = styled(LineWithLeftMargin)({ marginTop: spacing(2) });
const DisabledClub = styled(View)({ minHeight: 44, justifyContent: 'center' });
