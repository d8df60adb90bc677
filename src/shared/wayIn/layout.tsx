import { type ComponentProps, createContext, type ReactNode, useContext } from 'react';
import { View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { KeyboardAwareScrollView } from '@/platform/KeyboardAwareScrollView';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { BodyLight, LabelSmall, Title1, Title2 } from '@/shared/typography';

/**
 * Whether a tap beside the keyboard reaches what it hits. Where it does not, it only closes the keyboard: the wizard
 * has steps on which that is better.
 */
export const keyboardTapsContext = createContext(true);

interface WrapperProps {
  /** The header keeps clear of the phone's upper edge. */
  isBelowHeader?: boolean;
  children?: ReactNode;
}

/** A page that scrolls when it does not fit, and otherwise fills the screen. What is behind it shines through. */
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
export const Subtext = styled(LabelSmall)({ fontSize: 12 });
export const Header = Title1;

export const Row = styled(View)({ paddingHorizontal: spacing(1) });
export const CenteredRow = styled(View)({ flexDirection: 'row', justifyContent: 'center' });
export const CenteredColumn = styled(View)({ justifyContent: 'center' });
