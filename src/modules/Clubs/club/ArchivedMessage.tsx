import { useNavigation } from '@react-navigation/native';
import { type ComponentType, type ReactNode, useLayoutEffect } from 'react';
import { View } from 'react-native';
import { I18n } from '@/localization';
import type { Club } from '@/model/records';
import { CenteredY } from '@/shared/components/layout';
import { ThemedBackground } from '@/shared/components/themedContainers';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Body, Title4 } from '@/shared/typography';

interface ArchivedMessageProps {
  /** Whether the rider can read the club's posts: the message says so. */
  canRead?: boolean;
  children?: ReactNode;
}

/** A notice that the club is archived: nobody can write in it. */
export const ArchivedMessage = ({ canRead = true, children }: ArchivedMessageProps) => (
  <Notice>
    <Title4 align="center">{I18n.t('client.clubs.clubScreen.archivedTitle')}</Title4>
    {canRead && (
      <Body align="center" mb={0}>
        {I18n.t('client.clubs.clubScreen.archivedBody')}
      </Body>
    )}
    {children}
  </Notice>
);

/** Wraps a screen that archived clubs don't have: it shows the notice instead. */
export const withArchiveCheck =
  <Props extends { readonly club?: Club | null }>(Screen: ComponentType<Props>) =>
  (props: Props) =>
    props.club?.archived ? <ArchivedScreen /> : <Screen {...props} />;

function ArchivedScreen() {
  const navigation = useNavigation();
  // Removes the header button of the wrapped screen, in case the club was archived while that was open.
  useLayoutEffect(() => navigation.setOptions({ headerRight: undefined }), [navigation]);
  return (
    <ThemedBackground>
      <CenteredY>
        <ArchivedMessage />
      </CenteredY>
    </ThemedBackground>
  );
}

const Notice = styled(View)((theme) => ({
  alignItems: 'center',
  gap: spacing(1),
  paddingVertical: spacing(3),
  paddingHorizontal: spacing(3),
  backgroundColor: theme.rowHighlighted,
}));
