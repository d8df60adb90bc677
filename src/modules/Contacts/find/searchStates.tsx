import { View } from 'react-native';
import { I18n } from '@/localization';
import { PrimaryButton } from '@/shared/components/buttons';
import { ThemedActivityIndicator } from '@/shared/components/spinners';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Body, BodySmall } from '@/shared/typography';

/** A list row with a spinner and a message. */
export const InlineLoader = ({ message }: { message: string }) => (
  <Row>
    <ThemedActivityIndicator size="small" />
    <BodySmall mb={0} style={{ flex: 1 }}>
      {message}
    </BodySmall>
  </Row>
);

/** A list row that reports a failed search and offers to retry. */
export const SearchFailed = ({ onRetry }: { onRetry: () => void }) => (
  <Row>
    <Body mb={0} style={{ flex: 1 }}>
      {I18n.t('client.contacts.device.ingestError')}
    </Body>
    <PrimaryButton size="sm" title={I18n.t('client.components.responseErrors.reload')} onPress={onRetry} />
  </Row>
);

const Row = styled(View)({
  flexDirection: 'row',
  alignItems: 'center',
  gap: spacing(2),
  padding: spacing(2),
});
