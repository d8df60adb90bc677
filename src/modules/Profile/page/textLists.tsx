/*
 * Shows riding styles and skills as two sections of the same look. Each component turns its part
 * of the profile into translated strings, picks the empty text for owner or visitor, and hands
 * `TextList` an `onEdit` only on the rider's own profile. `TextList` does the rest, and derives
 * from `onEdit` alone whether to show a pencil and react to presses.
 */
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { useConfig } from '@/core/config/ConfigProvider';
import { I18n } from '@/localization';
import { SignedInRoutes } from '@/model/routes';
import { Touchable } from '@/shared/components/Touchable';
import { Heading, ListItem, PencilIcon, Section, TextListContainer } from '@/shared/profile/profileParts';
import { useProfile } from '@/shared/profile/useProfile';
import { useTranslatedRidingStyle } from '@/shared/profile/useTranslatedRidingStyle';
import { styled } from '@/shared/theme/styled';
import { translatedLabel } from '../ridingStyles/translatedLabel';

interface TextListSectionProps {
  profileId: string;
}

/**
 * Entries that are missing or have no `style` are dropped: `flatMap` flattens their empty array
 * away. If none remain, the empty text is shown.
 */
export function RidingStyles({ profileId }: TextListSectionProps) {
  const { profile, ownedByMe } = useProfile(profileId);
  const navigation = useNavigation();
  const translate = useTranslatedRidingStyle();
  return (
    <TextList
      title={I18n.t('client.profileV2.headings.ridingStyles')}
      items={profile.ridingStyles.flatMap((style) => (style?.style ? translate(style).style : []))}
      emptyText={I18n.t(`client.profileV2.emptyStates.${ownedByMe ? 'myRidingStyles' : 'ridingStyles'}`)}
      onEdit={ownedByMe ? () => navigation.navigate(SignedInRoutes.RidingStyles) : undefined}
    />
  );
}

export function Skills({ profileId }: TextListSectionProps) {
  const { RIDING_SKILLS_ENABLED } = useConfig();
  const { profile, ownedByMe } = useProfile(profileId);
  const navigation = useNavigation();
  // Must stay below the hooks, which have to run in the same order even if the configuration
  // changes.
  if (!RIDING_SKILLS_ENABLED) return null;
  return (
    <TextList
      title={I18n.t('client.profileV2.headings.skills')}
      items={(profile.ridingSkills ?? []).map(translatedLabel)}
      emptyText={I18n.t(`client.profileV2.emptyStates.${ownedByMe ? 'myRidingSkills' : 'ridingSkills'}`)}
      onEdit={ownedByMe ? () => navigation.navigate(SignedInRoutes.RidingSkills) : undefined}
    />
  );
}

interface TextListProps {
  title: string;
  items: readonly string[];
  /** Shown when there are no items. */
  emptyText: string;
  /** Set on the rider's own profile. A press anywhere in the section calls it. */
  onEdit?: () => void;
}

/**
 * The empty text takes the same path as the items, as a list of one. Each text is also its React
 * key, so duplicates must go: two equal skills and a different one give two entries.
 */
function TextList({ title, items, emptyText, onEdit }: TextListProps) {
  const content = (
    <>
      <HeadingRow>
        <Heading>{title}</Heading>
        {onEdit && <PencilIcon />}
      </HeadingRow>
      <TextListContainer>
        {/* Riders may have created a skill twice, or one that the catalogue has too. */}
        {[...new Set(items.length ? items : [emptyText])].map((item) => (
          <ListItem key={item}>{item}</ListItem>
        ))}
      </TextListContainer>
    </>
  );
  // The whole section is the button, with the pencil as a mere hint. Visitors get the bare
  // content.
  return (
    <Section>
      {onEdit ? (
        <Touchable accessibilityRole="button" onPress={onEdit}>
          {content}
        </Touchable>
      ) : (
        content
      )}
    </Section>
  );
}

const HeadingRow = styled(View)({ flexDirection: 'row', alignItems: 'center', justifyContent: 'center' });
