import { UserAvatar } from '@/shared/components/avatars';
import { ProfileLink } from '@/shared/profile/ProfileLink';
import { BAR_TEXT_LIMIT, spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Title4 } from '@/shared/typography';
import { truncateHeader } from '@/shared/utilities/names';

/** The partner's name and picture in the header. Pressed, it opens their profile. */
export const TitleWithAvatar = ({ name, receiverId }: { name: string; receiverId: string }) => (
  <PartnerLink profileId={receiverId} username={name}>
    <UserAvatar size="xs" profileId={receiverId} />
    {name ? <StyledHeaderTitle>{truncateHeader(name)}</StyledHeaderTitle> : null}
  </PartnerLink>
);

const PartnerLink = styled(ProfileLink)({ flexDirection: 'row', alignItems: 'center', minHeight: 44 });
const StyledHeaderTitle = styled((title: React.ComponentProps<typeof Title4>) => (
  <Title4 role="heading" numberOfLines={1} maxFontSizeMultiplier={BAR_TEXT_LIMIT} {...title} />
))({ marginLeft: spacing(1) });
