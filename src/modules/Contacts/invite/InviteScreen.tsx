/*
 * Shows a modal page with a map picture, the rider's own avatar on top of it, and a button that
 * creates an invitation link and hands it to the share sheet. A press runs one asynchronous task:
 * it logs the invitation, requests the link, checks whether the rider is still waiting, and then
 * shares. The task's busy flag disables the button and changes its title meanwhile. A second event
 * is logged only when sharing returns a result.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { LinearGradient } from 'expo-linear-gradient';
import { View } from 'react-native';
import { Analytics, Prefixes } from '@/core/analytics';
import { I18n } from '@/localization';
import { Picture } from '@/platform/Picture';
import { share } from '@/platform/shareSheet';
import { AvatarPin } from '@/shared/components/AvatarPin';
import { PrimaryButton } from '@/shared/components/buttons';
import { ModalScreen } from '@/shared/components/ModalScreen';
import { useAsyncTask } from '@/shared/hooks/useAsyncTask';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { useStartWaiting } from '@/shared/navigation/useStartWaiting';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { withAlpha } from '@/shared/theme/withAlpha';
import { BodyLarge, Title2 } from '@/shared/typography';
import { useWindowBreadth } from '@/shared/utilities/window';
import { generateInviteLink } from './generateInviteLink';

const texts = 'client.referrals';

/** Invites friends to Brumo. */
export function InviteScreen({ route, navigation }: NativeStackScreenProps<SignedInParams, 'Invite'>) {
  const me = useMyProfile();
  const theme = useTheme();
  // Sets both sides of the scene, which makes it square, and the height of the pin: on a window
  // 400 wide the pin starts at 0.3 * 400 = 120 from the top.
  const breadth = useWindowBreadth();

  const startWaiting = useStartWaiting();
  // The task catches nothing itself. A failed link request or share rejects out of it to the hook,
  // which gets the error text and the tag for that.
  const [invite, isBusy] = useAsyncTask(
    async () => {
      // The screen can be opened without parameters. The event is sent in that case too.
      const { origin = '' } = route.params ?? {};
      Analytics.logEvent(Prefixes.REFERRAL).invite().sendWithParameters({ origin });
      // Has to come before the link is requested, as the returned function is asked after that
      // request whether its result is still wanted.
      const isAwaited = startWaiting();
      const url = await generateInviteLink(me._id, 'invite-screen');
      if (!isAwaited()) return;
      const shared = await share({
        url,
        title: I18n.t(`${texts}.inviteShareWidget.title`),
        message: I18n.t(`${texts}.inviteShareWidget.desc`, { username: me.username }),
      });
      if (shared)
        Analytics.logEvent(Prefixes.SHARE).invite().sendWithParameters({ shareType: shared.target });
    },
    I18n.t(`${texts}.invite.error`),
    'referrals',
  );

  return (
    <ModalScreen
      onClose={navigation.goBack}
      closeBtnFill={colors.white}
      footer={
        <Footer>
          <PrimaryButton
            title={I18n.t(`${texts}.invite.${isBusy ? 'buttonTitleLoading' : 'buttonTitle'}`)}
            disabled={isBusy}
            onPress={invite}
          />
        </Footer>
      }
    >
      <Scene style={{ width: breadth, height: breadth }}>
        <Picture source={require('../../../../assets/onboarding/map.webp')} style={{ flex: 1 }} />
        <LinearGradient colors={[withAlpha(theme.deepBackground, 0), theme.deepBackground]} style={fade} />
        <Pin style={{ top: 0.3 * breadth }}>
          <AvatarPin profile={me} width={150} />
        </Pin>
      </Scene>
      <Texts>
        <Title2 role="heading" align="center" textTransform="uppercase" mb={spacing(1)}>
          {I18n.t(`${texts}.invite.title`)}
        </Title2>
        <BodyLarge align="center" mb={0}>
          {I18n.t(`${texts}.invite.desc`)}
        </BodyLarge>
      </Texts>
    </ModalScreen>
  );
}

const Scene = styled(View)({ alignSelf: 'center' });
/**
 * Both gradient colours are the same background, from transparent to opaque, so the picture's
 * lower edge runs into the page.
 */
const fade = { position: 'absolute', bottom: 0, width: '100%', height: 60 } as const;
const Pin = styled(View)({ position: 'absolute', width: '100%', alignItems: 'center' });
const Texts = styled(View)({ alignItems: 'center', padding: spacing(3), paddingBottom: spacing(1) });
const Footer = styled(View)({ alignItems: 'center', paddingVertical: spacing(2) });
