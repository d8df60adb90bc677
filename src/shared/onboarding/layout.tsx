import { type ComponentProps, createContext, type ReactNode, useContext } from 'react';
import { View } from 'react-native';
import { KeyboardAwareScrollView } from '@/platform/KeyboardAwareScrollView';
import { SafeAreaView } from '@/shared/components/SafeAreaView';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { BodyLight, LabelSmall, Title1, Title2 } from '@/shared/typography';

/**
 * Whether a tap outside the keyboard also presses what it hits. If not, it only closes the keyboard, which is better on
 * some steps of the wizard.
 */
export const keyboardTapsContext = createContext(true);

interface WrapperProps {
  /** True if a header already leaves space for the status bar. */
  isBelowHeader?: boolean;
  children?: ReactNode;
}

/** A page that fills the screen, and scrolls if its content doesn't fit. It has no background. */
export function Wrapper({ isBelowHeader = false, children }: WrapperProps) {
  const areTapsHandled = useContext(keyboardTapsContext);
  return (
    <Screen edges={isBelowHeader ? ['bottom', 'left', 'right'] : undefined}>
      <KeyboardAwareScrollView
        keyboardShouldPersistTaps={areTapsHandled ? 'handled' : 'never'}
        contentContainerStyle={page}
      >
        {children}
      </KeyboardAwareScrollView>
    </Screen>
  );
}

const Screen = styled(SafeAreaView)({ flex: 1 });
const page = { flexGrow: 1, width: '100%', maxWidth: 640, alignSelf: 'center' } as const;

export const Content = styled(View)((theme) => ({ flex: 1, backgroundColor: theme.deepBackground }));

const TitleText = styled(Title2)({
  color: colors.blue2,
  textTransform: 'uppercase',
  marginBottom: spacing(0.5),
});
export const Title = (title: ComponentProps<typeof TitleText>) => <TitleText role="heading" {...title} />;
export const Subtitle = styled(BodyLight)({ marginBottom: spacing(0.5) });
export const Header = Title1;
export const Subtext = styled(LabelSmall)({ fontSize: 12 });

export const CenteredRow = styled(View)({ flexDirection: 'row', justifyContent: 'center' });
export const CenteredColumn = styled(View)({ justifyContent: 'center' });
