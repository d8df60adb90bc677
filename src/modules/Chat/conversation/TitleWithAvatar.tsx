import { useNavigation } from '@react-navigation/native';
import { SignedInRoutes } from '@/model/routes';
import { UserAvatar } from '@/shared/components/avatars';
import { Touchable } from '@/shared/components/Touchable';
import { BAR_TEXT_LIMIT, spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Title4 } from '@/shared/typography';
import { truncateHeader } from '@/shared/utilities/names';

/** The partner's name and picture in the header. Pressed, it opens their profile. */
export function TitleWithAvatar({ name, receiverId }: { name: string; receiverId: string }) {
  const navigation = useNavigation();
  return (
    <PartnerLink
      accessibilityRole="link"
      accessibilityLabel={name}
      onPress={() => navigation.navigate(SignedInRoutes.ProfileGate, { profileId: receiverId })}
    >
      <UserAvatar size="xs" profileId={receiverId} />
      {name ? <StyledHeaderTitle>{truncateHeader(name)}</StyledHeaderTitle> : null}
    </PartnerLink>
  );
}

const PartnerLink = styled(Touchable)({ flexDirection: 'row', alignItems: 'center', minHeight: 44 });
const StyledHeaderTitle = styled((title: React.ComponentProps<typeof Title4>) => (
  <Title4 role="heading" numberOfLines={1} maxFontSizeMultiplier={BAR_TEXT_LIMIT} {...title} />
))({ marginLeft: spacing(1) });
