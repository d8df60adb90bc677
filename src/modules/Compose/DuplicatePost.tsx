/*
 * Shows a toggle for each club of the rider into which a post can be copied, up to a limit from
 * the configuration. The outer component looks up the rider's id and hands it to the inner one,
 * whose database query depends on it. The choice is not held here: a toggle reports to the parent,
 * and the result comes back through `selectedClubs`.
 */
import { View } from 'react-native';
import { useConfig } from '@/core/config/ConfigProvider';
import { I18n } from '@/localization';
import type { MyClub } from '@/model/records';
import { databasePath } from '@/platform/realtimeDatabase';
import { orderedTransform } from '@/shared/clubs/orderedTransform';
import { ContentContainer, StyledSection } from '@/shared/components/layout';
import { LineWithLeftMargin } from '@/shared/components/lines';
import { ToggleInput } from '@/shared/forms/ToggleInput';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { BodySmall, Label } from '@/shared/typography';
import { withFirebase } from '@/shared/withFirebase';

/** What of a club has to be known to copy a post into it. */
export type ChosenClub = Pick<MyClub, '_id' | 'name'>;

interface Props {
  selectedClubs: readonly ChosenClub[];
  /**
   * The parent has to add or remove the club, because a toggle's value is derived from
   * `selectedClubs` and not kept here.
   */
  onClubChange: (club: ChosenClub, isChosen: boolean) => void;
}

/** Lets the rider choose clubs that get a copy of the post. Who is in no club sees nothing of it. */
export function DuplicatePost(props: Props) {
  const { _id } = useMyProfile();
  return <ClubChoice {...props} riderId={_id} />;
}

/**
 * The query is a function of the props, so the rider's id has to arrive as one.
 */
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
  const open = clubs.filter(({ archived }) => !archived);
  // Clubs that don't allow copies still count here, so a rider who has only such clubs sees the
  // section with their warnings. The default of `[]` leads here too, as long as there are no clubs
  // to show.
  if (open.length === 0) return null;

  // With a limit of 3 and 3 clubs chosen, the toggles that are off get disabled, while the chosen
  // ones stay usable so that the rider can swap. `>=` also covers a selection that is larger than
  // a lowered limit.
  const isFull = selectedClubs.length >= limit;
  return (
    <View>
      <LineWithLeftMargin />
      <StyledSection>
        <Label textTransform="uppercase">{I18n.t('client.newsFeedTab.duplicatePost.label', { limit })}</Label>
        <BodySmall>
          {I18n.t('client.newsFeedTab.duplicatePost.selected', { selected: selectedClubs.length, limit })}
        </BodySmall>
        {open
          .filter((club) => !club.isPostDuplicationDisabled)
          .map((club) => {
            // Compared by id, as a selected club may be another object than the loaded one.
            const isChosen = selectedClubs.some(({ _id }) => _id === club._id);
            return (
              <ToggleInput
                key={club._id}
                label={club.name}
                value={isChosen}
                disabled={isFull && !isChosen}
                onValueChange={(isOn) => onClubChange(club, isOn)}
              />
            );
          })}
        {open
          .filter((club) => club.isPostDuplicationDisabled)
          .map(({ _id, name }) => (
            <Closed key={_id}>
              <Label mb={0}>{name}</Label>
              <BodySmall>{I18n.t('client.newsFeedTab.duplicatePost.disabledWarning')}</BodySmall>
            </Closed>
          ))}
      </StyledSection>
    </View>
  );
});

const Closed = styled(ContentContainer)({ minHeight: 44, paddingHorizontal: 0, marginTop: spacing(1) });
