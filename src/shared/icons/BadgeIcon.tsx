import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Touchable } from '@/shared/components/Touchable';
import { NotifyDot } from './NotifyDot';

interface Props {
  /** The label for screen readers. */
  label: string;
  icon: ReactNode;
  /** The badge is hidden for 0, and while the number is unknown. */
  count: number | undefined;
  /** Higher counts are shown as "50+", for instance. */
  max?: number;
  onPress: () => void;
}

/** A header button with a badge that counts the waiting items. */
export function BadgeIcon({ label, icon, count = 0, max = Infinity, onPress }: Props) {
  const badge = count > max ? `${max}+` : String(count);
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={count > 0 ? `${label}: ${badge}` : label}
      onPress={onPress}
      style={styles.button}
    >
      {icon}
      {count > 0 && <NotifyDot size={15} text={badge} pulses style={styles.badge} />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { paddingLeft: 4 },
  badge: { position: 'absolute', top: 4, left: 12 },
});
