/*
 * Draws the card of one new rider and turns touches into welcome events. Liking, visiting the
 * profile and dismissing each save an event of their own type, while following goes through the
 * follow hook. The like button takes its state from the interactions in the store, not from the
 * card. Dismissing fades the card here, but it is the surrounding river that removes the rider,
 * once the store lists the dismissal.
 */
import { useNavigation } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { memo, useState } from 'react';
import { Animated, View } from 'react-native';
import { Analytics, Prefixes } from '@/core/analytics';
import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import { WelcomeType } from '@/model/community';
import { IconNames } from '@/model/drawings';
import { SignedInRoutes } from '@/model/routes';
import { animate } from '@/platform/motion';
import { AVATAR_SIZES } from '@/shared/components/Avatar';
import { UserAvatar } from '@/shared/components/avatars';
import { IconButton } from '@/shared/components/IconButton';
import { Touchable } from '@/shared/components/Touchable';
import { useDynamicActionSheet } from '@/shared/components/useDynamicActionSheet';
import { useAsyncTask } from '@/shared/hooks/useAsyncTask';
import { useAccountType } from '@/shared/profile/accountTypes';
import type { RiderSummary } from '@/shared/profile/RiderSummary';
import { RidingStylesDisplay } from '@/shared/profile/RidingStylesDisplay';
import { useFollow } from '@/shared/profile/useFollow';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { withAlpha } from '@/shared/theme/withAlpha';
import { useToast } from '@/shared/toasts/useToast';
import { BodySmall, InterstateBold } from '@/shared/typography';
import { useAppSelector } from '@/store/hooks';
import { useWelcomeEvent } from './useWelcomeEvent';

const texts = 'client.newUsers';
/**
 * Serves both as the length of the fade and as the delay before the dismissal is saved, so the two
 * end together.
 */
const FADE_MS = 200;

/** The card of a new rider, with a button that says hello. */
export const UserCard = memo(function UserCard({ rider, width }: { rider: RiderSummary; width: number }) {
  const { _id: profileId, username } = rider;
  const navigation = useNavigation();
  const toast = useToast();
  const saveEvent = useWelcomeEvent();
  const analytics = Analytics.logEvent(Prefixes.NEW_USERS);
  const { isFollowing, toggleFollow } = useFollow(profileId);
  // A rider without interactions has no entry, which counts as not welcomed. A visit to the
  // profile or a dismissal doesn't count either, so the button stays usable after those.
  const isWelcomed = useAppSelector(({ newUsers }) =>
    Boolean(newUsers.interactions[profileId]?.some(({ type }) => type === WelcomeType.Like)),
  );

  // The order matters: if saving throws, neither the confirmation nor the analytics event follows,
  // and the rider is never told of a welcome that wasn't saved.
  const [welcome] = useAsyncTask(async () => {
    await saveEvent({ type: WelcomeType.Like, profileId });
    toast.showSuccess(I18n.t(`${texts}.welcomeLikeSuccess`));
    analytics.like().sendWithParameters({ profileId });
  });

  // Navigation doesn't wait for the visit to be saved. A failure there is only logged, since the
  // profile can be opened without it.
  function openProfile() {
    navigation.navigate(SignedInRoutes.ProfileGate, { profileId });
    analytics.navigate().sendWithParameters({ profileId });
    saveEvent({ type: WelcomeType.VisitProfile, profileId }).catch(logger.error);
  }

  // The hook offers a toggle, which would end an existing subscription. So a rider who is followed
  // already gets the confirmation without a call, and otherwise a falsy result of the toggle ends
  // the function before the confirmation.
  async function follow() {
    // The menu only follows: of a rider who is followed already nothing has to change.
    if (!isFollowing && !(await toggleFollow())) return;
    toast.showSuccess(I18n.t(`${texts}.followSuccess`));
    Analytics.logEvent(Prefixes.FOLLOW).from_welcome().send();
  }

  // The initializer function creates the value once. Later renders get the same object, so a
  // render during the fade doesn't bring the card back to full opacity.
  const [opacity] = useState(() => new Animated.Value(1));
  // The dismissal is saved after the fade because the river drops the card as soon as the store
  // has it. Saving first could cut the animation short.
  function dismiss() {
    animate(opacity, 0, FADE_MS);
    setTimeout(() => {
      saveEvent({ type: WelcomeType.Dismiss, profileId }).catch(logger.error);
      analytics.dismiss().sendWithParameters({ profileId });
    }, FADE_MS);
  }

  // The river's test picks options by position, 0 for following and 2 for dismissing, so a new
  // order has to be carried over there.
  const [openMenu] = useDynamicActionSheet({
    options: [
      {
        display: I18n.t(`${texts}.userCard.follow`),
        // Following is asynchronous, and `void` drops its promise so that the handler returns
        // nothing.
        handler: () => void follow(),
      },
      { display: I18n.t(`${texts}.userCard.viewProfile`), handler: openProfile },
      { display: I18n.t(`${texts}.userCard.dismiss`), handler: dismiss },
    ],
    cancelText: I18n.t(`${texts}.userCard.cancel`),
  });

  const { background, deepBackground, textDefault } = useTheme();
  // Without an account type that has a badge, the ring takes the background colour. It is still
  // laid out at its full width, so avatars have the same size and place on all cards.
  const ring = useAccountType(rider.accountTypes)?.badge.color ?? background;
  return (
    <Animated.View style={{ opacity }}>
      <Card
        colors={[withAlpha(deepBackground, 0), deepBackground]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={{ width }}
      >
        <Touchable accessibilityRole="link" accessibilityLabel={username} onPress={openProfile}>
          <Ring style={{ borderColor: ring }}>
            <UserAvatar profileId={profileId} source={{ uri: rider.profilePhotoUrl }} size="l" />
          </Ring>
        </Touchable>
        <Texts>
          <Touchable accessibilityRole="link" onPress={openProfile}>
            <BesideMenu>
              <Name numberOfLines={1}>{username}</Name>
              {rider.location?.humanized ? (
                <BodySmall numberOfLines={1} mb={0}>
                  {rider.location.humanized}
                </BodySmall>
              ) : null}
            </BesideMenu>
            <RidingStylesDisplay
              styles={rider.ridingStyles}
              numberOfLines={1}
              style={{ color: textDefault }}
            />
          </Touchable>
          <IconButton
            icon={IconNames.Like}
            variant="outlined"
            accessibilityLabel={`${I18n.t('client.newsFeedTab.postButtons.like')}: ${username}`}
            active={isWelcomed}
            disabled={isWelcomed}
            onPress={welcome}
          />
        </Texts>
        <Corner>
          <IconButton
            icon={IconNames.More}
            variant="nakedSubtle"
            accessibilityLabel={`${I18n.t('client.newsFeedTab.postButtons.options')}: ${username}`}
            onPress={openMenu}
          />
        </Corner>
      </Card>
    </Animated.View>
  );
});

/**
 * The height follows from the avatar's size, so a larger avatar makes the card grow with it.
 */
const Card = styled(LinearGradient)({
  flexDirection: 'row',
  alignItems: 'center',
  gap: spacing(1),
  minHeight: AVATAR_SIZES.l + spacing(2.5),
});
/**
 * A radius of 100 makes a circle of any square up to 200 wide. Beyond that the sides would become
 * straight.
 */
const Ring = styled(View)({ borderWidth: 3, borderRadius: 100 });
const Texts = styled(View)({ flex: 1, paddingTop: spacing(1), paddingRight: spacing(1) });
/** The lines that end before the menu's button. */
const BesideMenu = styled(View)({ minHeight: 36, paddingRight: 42 });
const Name = styled(InterstateBold)({ fontSize: 16, lineHeight: 20 });
/**
 * Lies outside the row's layout and takes no width from the texts. That is why the upper lines
 * keep 42 free on their right.
 */
const Corner = styled(View)({ position: 'absolute', top: 0, right: 0 });
