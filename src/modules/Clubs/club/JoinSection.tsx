import { useState } from 'react';
import { View } from 'react-native';
import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import type { Club } from '@/model/records';
import { PrimaryButton } from '@/shared/components/buttons';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { clubUserOf, joinClub } from '../commands';

interface JoinSectionProps {
  club: Club;
  /** The rider has asked to be let in. */
  isPending: boolean;
}

/** The way into a club. Its page changes by itself once the server has let the rider in. */
export function JoinSection({ club, isPending }: JoinSectionProps) {
  const rider = useMyProfile();
  const notificationBar = useNotificationBar();
  const [wasPressed, setPressed] = useState(false);

  async function join() {
    setPressed(true);
    try {
      await joinClub(clubUserOf(rider), club._id, club.name);
    } catch (error) {
      setPressed(false);
      logger.error(error);
      notificationBar.error(error, I18n.t('client.errors.general'));
    }
  }

  const state =
    isPending || (wasPressed && club.isPrivate) ? 'pendingBtn' : wasPressed ? 'disabledJoinedBtn' : 'joinBtn';
  return (
    <Section>
      <PrimaryButton
        size="md"
        title={I18n.t(`client.clubs.clubScreen.${state}`)}
        disabled={isPending || wasPressed}
        onPress={join}
      />
    </Section>
  );
}

const Section = styled(View)({ alignItems: 'center', paddingBottom: spacing(2) });
