/*
 * Looks up a rider by id and stacks the name, at most one badge and the place in a centred column,
 * leaving out the badge or the place when there is none. One account type is chosen from the
 * profile's list and handed down to the badge, which takes its icon, colour and title from it. The
 * pencil is a labelled picture without a press handler, so whatever wraps the heading has to
 * handle the tap.
 */
import { View } from 'react-native';
import { I18n } from '@/localization';
import { pictureLabel } from '@/shared/components/pictureLabel';
import { PathIcon } from '@/shared/icons/PathIcon';
import { type TitledAccountType, useAccountType } from '@/shared/profile/accountTypes';
import { PencilIcon, Subtitle } from '@/shared/profile/profileParts';
import { Badges } from '@/shared/profile/UserBadge';
import { useProfile } from '@/shared/profile/useProfile';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { BodySmall, Title2 } from '@/shared/typography';

interface BioHeadingProps {
  profileId: string;
  /** Adds a pencil beside the name. */
  isEditable?: boolean;
}

/** A rider's name, their badges and where they live. */
export function BioHeading({ profileId, isEditable = false }: BioHeadingProps) {
  const { profile } = useProfile(profileId);
  const topAccountType = useAccountType(profile.accountTypes);
  return (
    <Column>
      <Line>
        <Name numberOfLines={2} style={profile.username.length > MAX_LARGE_LENGTH && smallerText}>
          {profile.username}
        </Name>
        {isEditable && (
          <View {...pictureLabel(I18n.t('client.profileV2.actions.edit'))}>
            <PencilIcon />
          </View>
        )}
      </Line>
      {topAccountType && <AccountTypesDisplay topAccountType={topAccountType} />}
      {profile.location?.humanized ? (
        <LocationText numberOfLines={2}>{profile.location.humanized}</LocationText>
      ) : null}
    </Column>
  );
}

/** A badge with its label. */
export const AccountTypesDisplay = ({ topAccountType }: { topAccountType: TitledAccountType }) => {
  const { color } = topAccountType.badge;
  return (
    <Badge>
      <PathIcon path={Badges[topAccountType.key]} size={16} color={color} />
      <BodySmall textTransform="uppercase" mb={0} style={{ color }}>
        {topAccountType.title}
      </BodySmall>
    </Badge>
  );
};

/** Names with more letters get a smaller font, so that they fit on one line beside the pencil if possible. */
const MAX_LARGE_LENGTH = 18;
/**
 * The comparison is strict: a name of 18 characters keeps the size of the title style, one of 19
 * gets this one. An emoji counts as two or more, since the length is in UTF-16 units.
 */
const smallerText = { fontSize: 22, lineHeight: 26 };

const Column = styled(View)({ alignItems: 'center', paddingHorizontal: spacing(2) });
/**
 * The column centres its children, so this row is as wide as its content. The maximum keeps a long
 * name from running past the screen's edge.
 */
const Line = styled(View)({
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'center',
  maxWidth: '100%',
});
/**
 * Text doesn't shrink in a row by default. Without this, a long name would keep its full width and
 * push the pencil out instead of wrapping to its second line.
 */
const Name = styled(Title2)((theme) => ({
  flexShrink: 1,
  textAlign: 'center',
  color: theme.textHighContrast,
}));
const Badge = styled(View)({
  flexDirection: 'row',
  flexWrap: 'wrap',
  alignItems: 'center',
  justifyContent: 'center',
  gap: spacing(0.5),
  marginTop: spacing(0.5),
});
const LocationText = styled(Subtitle)({
  marginTop: spacing(0.5),
  marginBottom: 0,
  textAlign: 'center',
  textTransform: 'uppercase',
});
