/*
 * Stacks the title over a plus icon in the middle of the row, with the title as the accessibility
 * label too.
 */
import { View } from 'react-native';
import { IconNames } from '@/model/drawings';
import { TouchArea } from '@/shared/components/touchAreas';
import { Icon } from '@/shared/icons/Icon';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Label } from '@/shared/typography';

interface AddProductButtonProps {
  title: string;
  onPress: () => void;
}

/** The button below the products in the rider's own garage that adds another one. */
export const AddProductButton = ({ title, onPress }: AddProductButtonProps) => (
  <FooterContainer>
    <Centered accessibilityRole="button" accessibilityLabel={title} onPress={onPress}>
      <Label mb={0}>{title}</Label>
      <Icon name={IconNames.Plus} size={40} />
    </Centered>
  </FooterContainer>
);

/**
 * Centering keeps the touch area as wide as its content instead of stretching it, so taps in the
 * empty space beside it do nothing.
 */
const FooterContainer = styled(View)({ alignItems: 'center', padding: spacing(2) });
const Centered = styled(TouchArea)({ alignItems: 'center' });
