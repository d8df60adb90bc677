import { View } from 'react-native';
import { ThemedActivityIndicator } from '@/shared/components/spinners';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { BodySmall } from '@/shared/typography';

/** Says in a row of a list what is being done for it. */
export const InlineLoader = ({ message }: { message: string }) => (
  <Row>
    <ThemedActivityIndicator size="small" />
    <Message>{message}</Message>
  </Row>
);

const Row = styled(View)({
  flexDirection: 'row',
  alignItems: 'center',
  gap: spacing(1.5),
  padding: spacing(2),
});
const Message = styled(BodySmall)({ flex: 1, marginBottom: 0 });
