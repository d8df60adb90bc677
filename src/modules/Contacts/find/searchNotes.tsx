import { View } from 'react-native';
import { I18n } from '@/localization';
import { PrimaryButton } from '@/shared/components/buttons';
import { ThemedActivityIndicator } from '@/shared/components/spinners';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Body } from '@/shared/typography';

/** Says in a row of a list what is being done for it. */
export const InlineLoader = ({ message }: { message: string }) => (
  <Row>
    <ThemedActivityIndicator size="small" />
    <Message>{message}</Message>
  </Row>
);

/** Stands in a list for the riders who could not be looked for. */
export const SearchFailed = ({ onRetry }: { onRetry: () => void }) => (
  <Row>
    <Message>{I18n.t('client.contacts.device.ingestError')}</Message>
    <PrimaryButton size="sm" title={I18n.t('client.components.responseErrors.reload')} onPress={onRetry} />
  </Row>
);

const Row = styled(View)({
  flexDirection: 'row',
  alignItems: 'center',
  gap: spacing(2),
  padding: spacing(2),
});
const Message = styled(Body)({ flex: 1, marginBottom: 0 });
