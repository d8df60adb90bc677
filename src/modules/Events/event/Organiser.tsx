/*
 * Shows a row with the organiser's avatar, the age of the event and the organiser's name, and for
 * other riders a button that leads to a conversation. The name comes from the event itself, while
 * the avatar and the profile link get just the owner's id.
 */
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import type { Event } from '@/model/records';
import { SignedInRoutes } from '@/model/routes';
import { UserAvatar } from '@/shared/components/avatars';
import { TimeAgo } from '@/shared/components/TimeAgo';
import { IconTouchArea } from '@/shared/components/touchAreas';
import { Icon } from '@/shared/icons/Icon';
import { ProfileLink } from '@/shared/profile/ProfileLink';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { BodySmall, Label } from '@/shared/typography';
import { withName } from '@/shared/utilities/names';

/** The event's organiser, with a button to message them. */
export function Organiser({ event, isMine }: { event: Event; isMine: boolean }) {
  const { ownerId, authorName, createdAt } = event;
  const navigation = useNavigation();
  const { buttonSecondary } = useTheme();
  return (
    <Line>
      <UserAvatar profileId={ownerId} />
      <Texts>
        {createdAt ? (
          <Age>
            <TimeAgo time={createdAt} />
          </Age>
        ) : null}
        <ProfileLink profileId={ownerId}>
          <Label mb={0} numberOfLines={1}>
            {authorName}
          </Label>
        </ProfileLink>
      </Texts>
      {!isMine && (
        <IconTouchArea
          accessibilityRole="button"
          accessibilityLabel={withName(I18n.t('client.chat.chatScreenTitle'), authorName)}
          onPress={() =>
            navigation.navigate(SignedInRoutes.Conversation, { receiverId: ownerId, userName: authorName })
          }
          style={{ marginRight: -spacing(1) }}
        >
          <Icon name={IconNames.Messages} size={40} color={buttonSecondary} />
        </IconTouchArea>
      )}
    </Line>
  );
}

/**
 * The horizontal padding equals that of the texts higher up on the page, so their left edges line
 * up. The message button reaches into it on the right by its negative margin.
 */
const Line = styled(View)({
  flexDirection: 'row',
  alignItems: 'center',
  gap: spacing(1.5),
  paddingHorizontal: spacing(2),
});
/**
 * Takes the width that the avatar and the button leave, so a long name is cut to one line instead
 * of pushing the button out. Aligned to the start, the link is only as wide as the name, and the
 * space beside it isn't part of it.
 */
const Texts = styled(View)({ flex: 1, alignItems: 'flex-start' });
const Age = styled(BodySmall)((theme) => ({ marginBottom: 2, color: theme.textLowContrast }));
