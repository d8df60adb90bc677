/*
 * Merges preferred riders, found riders and found clubs into one list of suggestions and reports
 * the pressed one to the caller. It holds no state and sends no query: results and failures come
 * in as props, and a failure brings its own retry function. The names of the suggestions also
 * serve as the announcement for screen readers.
 */
import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import type { ClubSummary, ProfileSummary } from '@/model/records';
import { useAnnouncement } from '@/shared/announce';
import { MiniClubItem } from '@/shared/clubs/MiniClubItem';
import { RiderAvatar } from '@/shared/components/avatars';
import { Touchable } from '@/shared/components/Touchable';
import { NextPageError } from '@/shared/lists/listStates';
import { RiderName } from '@/shared/profile/RiderName';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { withAlpha } from '@/shared/theme/withAlpha';
import { Body, BodySmall } from '@/shared/typography';
import type { SearchFailure } from './MultiIndexSearch';

/**
 * Further preferred riders appear only if the search finds them too.
 */
const MAX_AFFINITIES = 3;

type Rider = ProfileSummary & { readonly profilePhotoUrl?: string };

/**
 * `type` tells which record `item` is, so a caller of `onPress` can branch on it without
 * inspecting the record.
 */
export type Suggestion =
  { readonly type: 'user'; readonly item: Rider } | { readonly type: 'club'; readonly item: ClubSummary };

interface ResultsListProps {
  /** Riders who are listed first. */
  affinities?: readonly Rider[];
  /**
   * A missing key means that the index has not responded; an empty array means that it found
   * nothing. One array, even an empty one, is enough for the list to appear.
   */
  results?: { readonly user?: readonly Rider[]; readonly club?: readonly ClubSummary[] };
  /** The indices that failed. */
  failures?: readonly SearchFailure[];
  onPress: (suggestion: Suggestion) => void;
}

/** The riders and clubs that match a name while it is being typed. */
export function ResultsList({ affinities = [], results = {}, failures = [], onPress }: ResultsListProps) {
  const suggestions = suggest(affinities, results);
  // Only the first error is shown, below whatever suggestions there are, so a failed index does
  // not hide the results of the other.
  const [failure] = failures;
  // Before the first response it is unknown whether there are results.
  if (suggestions.length === 0 && !results.user && !results.club && !failure) return null;
  // The row keys combine type and id, which keeps a rider and a club apart even if their ids are
  // equal.
  return (
    <Announced text={suggestions.map(nameOf).join(', ')}>
      {/* Without this, the first press would only close the keyboard. */}
      <ScrollView keyboardShouldPersistTaps="always" contentContainerStyle={{ paddingVertical: spacing(1) }}>
        {suggestions.length === 0 && !failure && <Body mb={0}>No more results</Body>}
        {suggestions.map((suggestion) => (
          <RiderItemWrapper key={`${suggestion.type} ${suggestion.item._id}`}>
            {suggestion.type === 'club' ? (
              <MiniClubItem club={suggestion.item} onPress={() => onPress(suggestion)} />
            ) : (
              <RiderItem rider={suggestion.item} onPress={() => onPress(suggestion)} />
            )}
          </RiderItemWrapper>
        ))}
        {failure && (
          <NextPageError
            error={failure.error}
            onReload={() => {
              // Retries each failed index, not just the one whose error is visible.
              for (const { retry } of failures) retry();
            }}
          />
        )}
      </ScrollView>
    </Announced>
  );
}

const nameOf = ({ type, item }: Suggestion) => (type === 'user' ? item.username : item.name);

/** The list's frame. Tells riders who type with a screen reader what there is to choose from. */
const Announced = ({ text, children }: { text: string; children: ReactNode }) => (
  <SectionListWrapper {...useAnnouncement(text)}>{children}</SectionListWrapper>
);

/**
 * Riders come before clubs, and the preferred riders before the found ones. For example,
 * affinities A, B, C, D and found riders B, E give A, B, C, E: D is beyond the limit and B is not
 * repeated.
 */
function suggest(
  affinities: readonly Rider[],
  { user = [], club = [] }: NonNullable<ResultsListProps['results']>,
): Suggestion[] {
  // A map iterates in the order of insertion, which keeps the preferred riders on top. The first
  // record with an id wins, so a preferred rider is shown with the data from `affinities`.
  const riders = new Map<string, Rider>();
  for (const rider of [...affinities.slice(0, MAX_AFFINITIES), ...user])
    if (!riders.has(rider._id)) riders.set(rider._id, rider);
  return [
    ...[...riders.values()].map((item) => ({ type: 'user' as const, item })),
    ...club.map((item) => ({ type: 'club' as const, item })),
  ];
}

/** A rider in a compact list. */
const RiderItem = ({ rider, onPress }: { rider: Rider; onPress: () => void }) => (
  <Item accessibilityRole="button" testID={rider.username} onPress={onPress}>
    <RiderAvatar profile={{ ...rider, profilePhotoUrl: rider.profilePhotoUrl ?? rider.avatarUrl }} />
    <Texts>
      <RiderName rider={rider} style={{ lineHeight: 26 }} />
      {rider.location && (
        <BodySmall numberOfLines={1} mb={0}>
          {rider.location.humanized}
        </BodySmall>
      )}
    </Texts>
  </Item>
);

/**
 * `flexShrink` lets the frame give way when space is short, for instance above the keyboard, so
 * that the list scrolls inside it instead of overflowing.
 */
const SectionListWrapper = styled(View)((theme) => ({
  flexShrink: 1,
  marginHorizontal: spacing(1),
  paddingHorizontal: spacing(1),
  paddingBottom: spacing(1),
  borderWidth: 1,
  borderColor: theme.border,
  borderRadius: spacing(1),
  backgroundColor: theme.deepBackground,
  boxShadow: [{ offsetX: 0, offsetY: 2, blurRadius: spacing(0.5), color: withAlpha(theme.shadow, 50) }],
}));
const RiderItemWrapper = styled(View)({ marginHorizontal: spacing(0.25), paddingVertical: spacing(0.25) });
const Item = styled(Touchable)({
  flexDirection: 'row',
  alignItems: 'center',
  gap: spacing(1),
  paddingHorizontal: spacing(1),
});
/**
 * Takes the width beside the avatar, so that a long location is cut to one line there.
 */
const Texts = styled(View)({ flex: 1 });
