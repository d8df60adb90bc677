import { ActivityIndicator } from 'react-native';

export interface LightSpinnerProps {
  /** Written as "#rrggbb". */
  color: string;
  accessibilityLabel: string;
}

/** A spinner for content of which a list has many. On phones it is React Native's own. */
export const LightSpinner = (props: LightSpinnerProps) => <ActivityIndicator {...props} />;
