import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { I18n } from '@/localization';
import { SignedInRoutes } from '@/model/routes';
import { Touchable } from '@/shared/components/Touchable';
import { Heading, ListItem, PencilIcon, Section, TextListContainer } from '@/shared/profile/profileParts';
import { useProfile } from '@/shared/profile/useProfile';
import { useTranslatedRidingStyle } from '@/shared/profile/useTranslatedRidingStyle';
import { styled } from '@/shared/theme/styled';

interface SectionProps {
  profileId: string;
}

export function RidingStyles({ profileId }: SectionProps) {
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

export function Skills({ profileId }: SectionProps) {
  const { profile, ownedByMe } = useProfile(profileId);
  const navigation = useNavigation();
  return (
    <TextList
      title={I18n.t('client.profileV2.headings.skills')}
      items={(profile.ridingSkills ?? []).map(({ label }) =>
        I18n.tWithFallback(`client.ridingSkills.${label}`, label),
      )}
      emptyText={I18n.t(`client.profileV2.emptyStates.${ownedByMe ? 'myRidingSkills' : 'ridingSkills'}`)}
      onEdit={ownedByMe ? () => navigation.navigate(SignedInRoutes.RidingSkills) : undefined}
    />
  );
}

interface TextListProps {
  title: string;
  items: readonly string[];
  /** Stands there when there are no items. */
  emptyText: string;
  /** On the rider's own page: all of it can be pressed. */
  onEdit?: () => void;
}

function TextList({ title, items, emptyText, onEdit }: TextListProps) {
  const content: ReactNode = (
    <>
      <Row>
        <Heading>{title}</Heading>
        {onEdit && <PencilIcon />}
      </Row>
      <TextListContainer>
        {(items.length ? items : [emptyText]).map((item) => (
          <ListItem key={item}>{item}</ListItem>
        ))}
      </TextListContainer>
    </>
  );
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

const Row = styled(View)({ flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' });
