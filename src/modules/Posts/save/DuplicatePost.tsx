import { View } from 'react-native';
import { useConfig } from '@/core/config/ConfigProvider';
import { I18n } from '@/localization';
import type { MyClub } from '@/model/records';
import { databasePath } from '@/platform/realtimeDatabase';
import { Chip } from '@/shared/components/Chip';
import { useMyProfileId } from '@/shared/profile/useMyProfile';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Body, BodySmall, Label } from '@/shared/typography';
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
    <Section>
      <Heading>
        <Label mb={0} textTransform="uppercase" style={{ flexShrink: 1 }}>
          {I18n.t('client.newsFeedTab.duplicatePost.label', { limit })}
        </Label>
        <BodySmall mb={0} style={{ flexShrink: 0 }}>
          {I18n.t('client.newsFeedTab.duplicatePost.selected', { selected: selectedClubs.length, limit })}
        </BodySmall>
      </Heading>
      <Clubs>
        {activeClubs
          .filter((club) => !club.isPostDuplicationDisabled)
          .map((club) => {
            const isSelected = selectedClubs.some(({ _id }) => _id === club._id);
            return (
              <Chip
                key={club._id}
                label={club.name}
                isOn={isSelected}
                disabled={isLimitReached && !isSelected}
                onPress={() => onClubChange(club, !isSelected)}
              />
            );
          })}
      </Clubs>
      {activeClubs
        .filter((club) => club.isPostDuplicationDisabled)
        .map(({ _id, name }) => (
          <DisabledClub key={_id}>
            <Body mb={0}>{name}</Body>
            <BodySmall mb={0}>{I18n.t('client.newsFeedTab.duplicatePost.disabledWarning')}</BodySmall>
          </DisabledClub>
        ))}
    </Section>
  );
});

const Heading = styled(View)({
  flexDirection: 'row',
  alignItems: 'baseline',
  justifyContent: 'space-between',
  gap: spacing(1),
});
const Clubs = styled(View)({
  flexDirection: 'row',
  flexWrap: 'wrap',
  columnGap: spacing(1),
  marginTop: spacing(0.5),
});
const DisabledClub = styled(View)({ marginTop: spacing(1) });
