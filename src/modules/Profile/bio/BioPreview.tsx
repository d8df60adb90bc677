/*
 * Shows the heading above a shortened bio, and leads from both to the full bio. One handler serves
 * the heading, the block of text and the link, so they all pass on the same profile id. Ownership
 * only decides about the pencil here; the screen that opens checks for itself whether to show the
 * form. Without a bio, the heading remains the only way in.
 */
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { I18n } from '@/localization';
import { SignedInRoutes } from '@/model/routes';
import { Touchable } from '@/shared/components/Touchable';
import { TouchArea } from '@/shared/components/touchAreas';
import { useProfile } from '@/shared/profile/useProfile';
import { ReadMoreText, TextBlockWithShowMore } from '@/shared/richText/TextBlockWithShowMore';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { BioHeading } from './BioHeading';

/** A rider's name, place and the beginning of the bio, with a link to all of it. */
export function BioPreview({ profileId }: { profileId: string }) {
  const { profile, ownedByMe } = useProfile(profileId);
  const navigation = useNavigation();
  const open = () => navigation.navigate(SignedInRoutes.Bio, { profileId });
  return (
    <View>
      <Touchable accessibilityRole="button" onPress={open} style={{ marginBottom: spacing(2) }}>
        <BioHeading profileId={profileId} isEditable={ownedByMe} />
      </Touchable>
      {profile.bio ? (
        // A tap anywhere opens the bio. Keyboards and screen readers use the heading and the link.
        <BioText accessible={false} focusable={false} onPress={open}>
          <TextBlockWithShowMore
            text={profile.bio}
            numberOfLines={5}
            renderViewMore={() => (
              <ReadMore accessibilityRole="button" onPress={open}>
                <ReadMoreText>{I18n.t('client.profileV2.bio.readMore')}</ReadMoreText>
              </ReadMore>
            )}
          />
        </BioText>
      ) : null}
    </View>
  );
}

const BioText = styled(Touchable)((theme) => ({
  marginHorizontal: spacing(2),
  marginBottom: spacing(2),
  paddingVertical: spacing(2),
  borderTopWidth: 1,
  borderBottomWidth: 1,
  borderColor: theme.textFaint,
}));
/**
 * The negative margin takes back one and a half of the two units of padding at the bottom of the
 * bio's block, so the link sits close to the lower border.
 */
const ReadMore = styled(TouchArea)({ alignSelf: 'flex-end', marginBottom: -spacing(1.5) });
