import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { DomainObjects } from '@/model/entities';
import { SignedInRoutes } from '@/model/routes';
import { MoreButton } from '@/shared/components/MoreButton';
import { Touchable } from '@/shared/components/Touchable';
import { useDynamicActionSheet } from '@/shared/components/useDynamicActionSheet';
import { Icon } from '@/shared/icons/Icon';
import { confirm } from '@/shared/modals/confirm';
import { BackButton } from '@/shared/navigation/BackButton';
import { PictureHeader } from '@/shared/navigation/PictureHeader';
import { useBlockedProfilesContext } from '@/shared/profile/blocked/BlockedProfilesProvider';
import { useCanBlock } from '@/shared/profile/blocked/useCanBlock';
import { useIsMyProfile } from '@/shared/profile/useMyProfile';
import { useProfile } from '@/shared/profile/useProfile';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { type ScreenLayoutProps, withErrorBoundary } from './ScreenErrorBoundary';

interface Props {
  /** The parameters of the profile's route. */
  params?: { readonly profileId?: string; readonly via?: string };
  /** The rider's name, once their picture has scrolled away. */
  title?: string;
}

/** The header of profiles. */
export function ProfileNavHeader({ params, title }: Props) {
  const isMine = useIsMyProfile(params?.profileId);
  return (
    <PictureHeader
      title={title}
      left={
        // The profile tab is the first screen of its stack: there is nothing to go back to.
        params?.via !== 'tab' && <BackButton />
      }
      right={isMine ? <SettingsButton /> : params?.profileId && <RiderMenu profileId={params.profileId} />}
    />
  );
}

interface ProfileLayoutProps extends ScreenLayoutProps {
  route: { readonly params?: Props['params'] };
}

/**
 * For the routes of profiles. The header is a part of the page: the stack would put it into a view without a height,
 * where Android's screen readers can't find its buttons.
 */
export const profilePage = {
  options: { headerShown: false } satisfies NativeStackNavigationOptions,
  layout: (page: ProfileLayoutProps) => {
    const { headerTitle } = page.options;
    return (
      <>
        <ProfileNavHeader
          params={page.route.params}
          title={typeof headerTitle === 'string' ? headerTitle : undefined}
        />
        {withErrorBoundary({ ...page, hasHeader: true })}
      </>
    );
  },
};

function SettingsButton() {
  const navigation = useNavigation();
  const { buttonSecondary } = useTheme();
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={I18n.t('client.moreTab.settingsScreen.header')}
      onPress={() => navigation.navigate(SignedInRoutes.SettingsV2)}
    >
      <Icon name={IconNames.Gear} size={50} color={buttonSecondary} />
    </Touchable>
  );
}

/** The menu with actions on another rider: report, block. */
function RiderMenu({ profileId }: { profileId: string }) {
  const navigation = useNavigation();
  const canBlock = useCanBlock(profileId);
  const { block, blockedYou } = useBlockedProfilesContext();
  const { username, initial } = useProfile(profileId).profile;
  const hasBlockedMe = blockedYou.some(({ _id }) => _id === profileId);

  async function blockRider(): Promise<void> {
    const texts = I18n.t('client.profileV2.blockAlert');
    const isConfirmed = await confirm({
      title: texts.title,
      message: texts.body,
      cancel: texts.cancelLabel,
      confirm: texts.confirmLabel,
      isDestructive: true,
    });
    if (!isConfirmed) return;
    navigation.goBack();
    // `block` reports its own result to the rider.
    await block({ sink: profileId, username });
  }
  const [open] = useDynamicActionSheet({
    options: [
      {
        display: I18n.t('client.profileV2.actions.report'),
        handler: () =>
          navigation.navigate(SignedInRoutes.Report, {
            entityType: DomainObjects.Profile,
            reportedId: profileId,
            profileId,
            username,
          }),
      },
      {
        display: I18n.t('client.profileV2.actions.block'),
        handler: blockRider,
        condition: canBlock,
        isDestructive: true,
      },
    ],
  });
  // No menu for a profile that is still loading, or whose owner has blocked this rider.
  return initial || hasBlockedMe ? null : <MoreButton onPress={open} />;
}
