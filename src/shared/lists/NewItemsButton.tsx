import { View } from 'react-native';
import { blockDoubleTap } from '@/platform/doubleTapGuard';
import { TouchArea } from '@/shared/components/touchAreas';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Body } from '@/shared/typography';

interface Props {
  children: string;
  disabled?: boolean;
  onPress: () => void;
}

/** Floats at the top of a list when there are new items. */
export const NewItemsButton = ({ children, onPress, ...button }: Props) => (
  <Floating>
    <Pill
      accessibilityRole="button"
      {...button}
      onPress={() => {
        // It disappears, and a second tap would hit the list below it.
        blockDoubleTap();
        onPress();
      }}
    >
      <Body mb={0}>{children}</Body>
    </Pill>
  </Floating>
);

/** Loads newer items in a list that was opened in its middle. Shown between its rows. */
export const PreviewItemsButton = ({ children, ...button }: Props) => (
  <TouchArea accessibilityRole="button" {...button}>
    <ButtonText mb={0}>{children}</ButtonText>
  </TouchArea>
);

/** Touches beside the button pass through to the list. */
const Floating = styled(View)({
  position: 'absolute',
  top: spacing(0.5),
  left: 0,
  right: 0,
  zIndex: 1,
  alignItems: 'center',
  pointerEvents: 'box-none',
});

const Pill = styled(TouchArea)((theme) => ({
  paddingHorizontal: spacing(2.5),
  borderRadius: 32,
  backgroundColor: theme.background,
  boxShadow: '0 1px 6px #0004',
}));

const ButtonText = styled(Body)((theme) => ({ color: theme.textButtonPrimary }));
