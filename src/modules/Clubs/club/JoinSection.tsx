import { useState } from 'react';
import { View } from 'react-native';
import { I18n } from '@/localization';
import type { Club } from '@/model/records';
import { PrimaryButton } from '@/shared/components/buttons';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useJoinClub } from '../useJoinClub';

interface JoinSectionProps {
  club: Club;
  /** The rider has asked to be let in. */
  isPending: boolean;
}

/** The way into a club. Its page changes by itself once the server has let the rider in. */
export function JoinSection({ club, isPending }: JoinSectionProps) {
  const join = useJoinClub();
  const [wasPressed, setPressed] = useState(false);

  async function press() {
    setPressed(true);
    if (!(await join(club))) setPressed(false);
  }

  const state =
    isPending || (wasPressed && club.isPrivate) ? 'pendingBtn' : wasPressed ? 'disabledJoinedBtn' : 'joinBtn';
  return (
    <Section>
      <PrimaryButton
        size="md"
        title={I18n.t(`client.clubs.clubScreen.${state}`)}
        disabled={isPending || wasPressed}
        onPress={press}
      />
    </Section>
  );
}

const Section = styled(View)({ alignItems: 'center', paddingVertical: spacing(0.5) });
