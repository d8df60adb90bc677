import { useNavigation } from '@react-navigation/native';
import type { NativeStackHeaderProps } from '@react-navigation/native-stack';
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useConfig } from '@/core/config/ConfigProvider';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { DomainObjects } from '@/model/entities';
import { SignedInRoutes } from '@/model/routes';
import { showAlert } from '@/platform/alerts';
import { MoreButton } from '@/shared/components/MoreButton';
import { Touchable } from '@/shared/components/Touchable';
import { useDynamicActionSheet } from '@/shared/components/useDynamicActionSheet';
import { Icon } from '@/shared/icons/Icon';
import { BackButton } from '@/shared/navigation/BackButton';
import { HEADER_HEIGHT } from '@/shared/navigation/HeaderFrame';
import { useBlockedProfilesContext } from '@/shared/profile/blocked/BlockedProfilesProvider';
import { useIsMyProfile } from '@/shared/profile/useMyProfile';
import { useProfile } from '@/shared/profile/useProfile';
import { styled, useTheme, withAlpha } from '@/shared/theme';

interface Props {
  /** What the profile was opened with. */
  params?: { readonly profileId?: string; readonly via?: string };
}

/** The header of profiles. It takes no height of its own, so that the cover picture reaches up behind it. */
export function ProfileNavHeader({ params }: Props) {
  const { top, left, right } = useSafeAreaInsets();
  const { deepBackground } = useTheme();
  const isOwn = useIsMyProfile(params?.profileId);
  const height = top + HEADER_HEIGHT;
  return (
    // The page begins at the same height, below the phone's own bar.
    <View style={{ height, marginBottom: -height, paddingTop: top, pointerEvents: 'box-none' }}>
      {/* Keeps that bar readable over any picture. */}
      <LinearGradient
        colors={[withAlpha(deepBackground, 80), withAlpha(deepBackground, '00')]}
        style={styles.gradient}
      />
      <View style={[styles.buttons, { paddingLeft: left, paddingRight: right }]}>
        {/* The tab is where its stack begins. */}
        {params?.via === 'tab' ? (
          <View />
        ) : (
          <Disc>
            <BackButton />
          </Disc>
        )}
        {isOwn ? <SettingsButton /> : params?.profileId && <RiderMenu profileId={params.profileId} />}
      </View>
    </View>
  );
}

/** For the `header` option of a stack. */
export const profileHeader = ({ route }: NativeStackHeaderProps) => (
  <ProfileNavHeader params={route.params} />
);

function SettingsButton() {
  const navigation = useNavigation();
  const { textButtonSecondary } = useTheme();
  return (
    <Disc>
      <Touchable
        accessibilityRole="button"
        accessibilityLabel={I18n.t('client.moreTab.settingsScreen.header')}
        onPress={() => navigation.navigate(SignedInRoutes.SettingsV2)}
      >
        <Icon name={IconNames.Gear} size={50} color={textButtonSecondary} />
      </Touchable>
    </Disc>
  );
}

/** What can be done about another rider. */
function RiderMenu({ profileId }: { profileId: string }) {
  const navigation = useNavigation();
  const { BLOCKING_ENABLED } = useConfig();
  const { block, youBlocked, blockedYou } = useBlockedProfilesContext();
  const { username, initial, isDeleted } = useProfile(profileId).profile;
  const isAmong = (riders: typeof youBlocked) => riders.some(({ _id }) => _id === profileId);

  const confirmBlock = () =>
    showAlert({
      title: I18n.t('client.profileV2.blockAlert.title'),
      message: I18n.t('client.profileV2.blockAlert.body'),
      buttons: [
        { text: I18n.t('client.profileV2.blockAlert.cancelLabel'), style: 'cancel' },
        {
          text: I18n.t('client.profileV2.blockAlert.confirmLabel'),
          style: 'destructive',
          onPress: () => {
            navigation.goBack();
            // It tells by itself how it went.
            void block({ sink: profileId, username });
          },
        },
      ],
    });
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
        handler: confirmBlock,
        condition: BLOCKING_ENABLED && !isAmong(youBlocked),
        isDestructive: true,
      },
    ],
  });
  // There is nobody to do anything about.
  if (initial || isDeleted || isAmong(blockedYou)) return null;
  return (
    <Disc>
      <MoreButton onPress={open} />
    </Disc>
  );
}

/** Lies below a button: posts pass underneath, too. */
const Disc = ({ children }: { children: ReactNode }) => (
  <View style={styles.place}>
    <Ground />
    {children}
  </View>
);
const Ground = styled(View)((theme) => ({
  position: 'absolute',
  width: 40,
  height: 40,
  borderRadius: 20,
  backgroundColor: withAlpha(theme.background, 90),
}));

const styles = StyleSheet.create({
  gradient: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  buttons: {
    height: HEADER_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    pointerEvents: 'box-none',
  },
  place: { width: HEADER_HEIGHT, height: HEADER_HEIGHT, alignItems: 'center', justifyContent: 'center' },
});
