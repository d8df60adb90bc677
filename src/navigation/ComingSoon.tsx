import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { IconNames } from '@/model/drawings';
import type { PopupCardKeys } from '@/model/guidance';
import { ConsumablePopupCard } from '@/modules/Consumables/ConsumablePopupCard';
import { CenteredXY } from '@/shared/components/layout';
import { ThemedBackground } from '@/shared/components/themedContainers';
import { Icon } from '@/shared/icons/Icon';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { spacing, useTheme } from '@/shared/theme';
import { Body, Title3, Title4 } from '@/shared/typography';

interface Props {
  /** For screens whose title the navigator doesn't know. */
  title?: string;
  /** What the rider opened the screen with. */
  subject?: string;
  /** The card that introduces the screen. */
  card?: PopupCardKeys;
}

/** Stands where a feature is still to come. */
export function ComingSoon({ title, subject, card }: Props) {
  const navigation = useNavigation();
  const theme = useTheme();

  useLayoutEffect(() => {
    if (title) navigation.setOptions({ headerShown: true, title });
  }, [navigation, title]);

  return (
    <ThemedBackground>
      <CenteredXY>
        <Icon name={IconNames.Wrench} size={72} color={theme.textFaint} />
        {subject && <Title4>{subject}</Title4>}
        <Title3 mb={spacing(1)}>Still in the workshop</Title3>
        <Body align="center">This part of Brumo is on its way.</Body>
      </CenteredXY>
      {card && <Introduction card={card} />}
    </ThemedBackground>
  );
}

function Introduction({ card }: { card: PopupCardKeys }) {
  const { _id } = useMyProfile();
  const { params = {} } = useRoute<RouteProp<Record<string, { profileId?: string }>>>();
  // The card about profiles is about the rider's own.
  const isOthers = params.profileId !== undefined && params.profileId !== _id;
  return !isOthers && <ConsumablePopupCard loadKey={card} profileId={_id} />;
}
