import type { NativeStackHeaderProps } from '@react-navigation/native-stack';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BackButton } from '@/shared/navigation/BackButton';
import { useTheme, withAlpha } from '@/shared/theme';

interface Props {
  /** What the profile was opened with. */
  params?: { readonly profileId?: string; readonly via?: string };
}

/** The header of profiles: takes no height of its own, so that the cover picture reaches up behind it. */
export function ProfileNavHeader({ params }: Props) {
  const insets = useSafeAreaInsets();
  const { deepBackground } = useTheme();
  return (
    <View style={{ height: 0, marginTop: insets.top }}>
      <LinearGradient
        colors={[deepBackground, withAlpha(deepBackground, '00')]}
        start={{ x: 0, y: 0.4 }}
        end={{ x: 0, y: 1 }}
        style={styles.gradient}
      />
      <View style={styles.row}>
        <View style={styles.end}>{params?.via !== 'tab' && <BackButton />}</View>
      </View>
    </View>
  );
}

/** For the `header` option of a stack. */
export const profileHeader = ({ route }: NativeStackHeaderProps) => (
  <ProfileNavHeader params={route.params} />
);

const styles = StyleSheet.create({
  gradient: { position: 'absolute', top: 0, left: 0, right: 0, height: 110, pointerEvents: 'none' },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  end: { width: 60, justifyContent: 'center' },
});
