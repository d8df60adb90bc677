import { useState } from 'react';
import { Pressable } from 'react-native';
import { I18n } from '@/localization';
import { MAX_EVENTS_ON_MAP } from '@/model/entities';
import { Pill, PillFrame, PillText } from './MapTouchablePill';

interface OpenCardsButtonProps {
  /** The number of events in view. */
  eventCount: number;
  onPress: () => void;
}

/**
 * Opens the event cards for screen readers and keyboards, which can't reach the pins. It is drawn only while it has the
 * keyboard's focus, and touches pass through it to the map.
 */
export function OpenCardsButton({ eventCount, onPress }: OpenCardsButtonProps) {
  const [isFocused, setFocused] = useState(false);
  const count = eventCount < MAX_EVENTS_ON_MAP ? eventCount : `${MAX_EVENTS_ON_MAP}+`;
  const text = I18n.t('client.events.map.count', { count });
  return (
    <PillFrame>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={text}
        onPress={onPress}
        // On iOS a screen reader's tap would hit the map below.
        onAccessibilityTap={onPress}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        style={{ justifyContent: 'center', minHeight: 44, pointerEvents: 'none' }}
      >
        <Pill style={{ opacity: isFocused ? 1 : 0 }}>
          <PillText>{text}</PillText>
        </Pill>
      </Pressable>
    </PillFrame>
  );
}
