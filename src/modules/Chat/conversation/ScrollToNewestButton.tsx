import { View } from 'react-native';
import { I18n } from '@/localization';
import { keepFocus } from '@/platform/keepFocus';
import { pictureLabel } from '@/shared/components/pictureLabel';
import { IconTouchArea } from '@/shared/components/touchAreas';
import { ChevronDownIcon } from '@/shared/icons/fixedIcons';
import { NotifyDot } from '@/shared/icons/NotifyDot';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';

interface ScrollToNewestButtonProps {
  /** New messages have arrived since the rider scrolled up. */
  hasNewMessages: boolean;
  onPress: () => void;
}

/** The floating button that scrolls back to the newest message. */
export const ScrollToNewestButton = ({ hasNewMessages, onPress }: ScrollToNewestButtonProps) => (
  <Corner {...keepFocus}>
    <RoundButton
      accessibilityRole="button"
      accessibilityLabel={I18n.t('client.chat.toNewest')}
      onPress={onPress}
    >
      <ChevronDownIcon />
    </RoundButton>
    {hasNewMessages && (
      <UnreadMark {...pictureLabel(I18n.t('client.chat.unread'))}>
        <NotifyDot size={14} />
      </UnreadMark>
    )}
  </Corner>
);

const Corner = styled(View)({ position: 'absolute', right: spacing(1.5), bottom: spacing(1.5) });
const UnreadMark = styled(View)({ position: 'absolute', top: 0, right: 0, pointerEvents: 'none' });
const RoundButton = styled(IconTouchArea)((theme) => ({
  borderRadius: 22,
  backgroundColor: theme.background,
  boxShadow: '0 1px 6px #0004',
}));
