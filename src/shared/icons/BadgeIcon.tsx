import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Touchable } from '@/shared/components/Touchable';
import { NotifyDot } from './NotifyDot';

interface Props {
  /** What is pressed, for who can't see it. */
  label: string;
  icon: ReactNode;
  /** 0 shows no badge, nor does a number that is not known yet. */
  count: number | undefined;
  /** What is above it is shown as "50+". */
  max?: number;
  onPress: () => void;
}

/** A button in a header that says how many things wait behind it. */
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
  // In line with the page's content on both sides.
  button: { paddingHorizontal: 4 },
  badge: { position: 'absolute', top: 4, left: 12 },
});
