/*
 * A centred row with the round button that starts a ride. A press goes straight to `onStart`, so
 * any checks before the start are up to the caller.
 */
import { View } from 'react-native';
import { I18n } from '@/localization';
import { RoundButton } from '@/shared/components/RoundButton';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';

export const StartButtons = ({ onStart }: { onStart: () => void }) => (
  <Row>
    <RoundButton label={I18n.t('client.activities.tracking.startBtn')} onPress={onStart} />
  </Row>
);

const Row = styled(View)({ flexDirection: 'row', justifyContent: 'center', paddingTop: spacing(1) });
