import type { ReactNode } from 'react';
import { View } from 'react-native';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { Touchable } from '@/shared/components/Touchable';
import { Icon } from '@/shared/icons/Icon';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Title5 } from '@/shared/typography';
import { useAppSelector } from '@/store/hooks';
import { TrackingStatus, useToggleTrackingMap } from './trackingSlice';

interface ActiveActivityHeaderProps {
  /** Hides the bar while something else needs its space. */
  isHidden?: boolean;
  children: ReactNode;
}

/** A bar above a screen that says that a ride is being recorded, and links to the cockpit. */
export function ActiveActivityHeader({ isHidden = false, children }: ActiveActivityHeaderProps) {
  const status = useAppSelector(({ tracking }) => tracking.status);
  return (
    <Page>
      {!isHidden && status !== TrackingStatus.NONE && (
        <Indicator isRiding={status === TrackingStatus.TRACKING} />
      )}
      {children}
    </Page>
  );
}

function Indicator({ isRiding }: { isRiding: boolean }) {
  const showTracking = useToggleTrackingMap();
  const texts = `client.activities.tracking.${isRiding ? 'active' : 'paused'}Indicator` as const;
  // Both texts have enough contrast with their background.
  const [backgroundColor, color] = isRiding ? [colors.red1, colors.white] : [colors.blue2, colors.black];
  return (
    <Tab accessibilityRole="button" onPress={() => showTracking()} style={{ backgroundColor }}>
      <Icon name={IconNames.Tracking} size={70} color={color} />
      <View>
        <Line style={{ color }}>{I18n.t(`${texts}.title`)}</Line>
        <Line style={{ color }}>{I18n.t(`${texts}.subtitle`)}</Line>
      </View>
    </Tab>
  );
}

const Page = styled(View)({ flex: 1 });
/** Touches the header above it, so only its lower corners are round. */
const Tab = styled(Touchable)({
  alignSelf: 'center',
  flexDirection: 'row',
  alignItems: 'center',
  maxWidth: '100%',
  paddingRight: spacing(3),
  borderWidth: 2,
  borderTopWidth: 0,
  borderColor: colors.darkGray,
  borderBottomLeftRadius: spacing(2),
  borderBottomRightRadius: spacing(2),
});
const Line = styled(Title5)({ textTransform: 'uppercase' });
