import type { Themes } from '@/model/entities';

interface Props {
  themePreference?: Themes;
  /** Exactly false while a new rider has not been through the first steps. */
  viewedTutorial?: boolean | null;
}

/** The screens of a signed-in rider: the tabs, and every other screen as a card above them. */
export function RootNavigator(_: Props) {
  throw new Error('RootNavigator is still being built');
}
