import { type ReactNode, useState } from 'react';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { RowTransparent } from '@/shared/components/layout';
import { useTimeout } from '@/shared/hooks/useTimeout';
import { Icon } from '@/shared/icons/Icon';
import { styled } from '@/shared/theme/styled';
import type { BodyTiny } from '@/shared/typography';
import type { DeliveryState } from './deliveryState';

interface DeliveryStatusProps {
  /** The rider's message or comment. */
  message: { readonly state: DeliveryState; readonly createdAt: number };
  color: string;
  /** The text component that `children` use. */
  Text: typeof BodyTiny;
  /** Shown when the message has been sent. */
  children: ReactNode;
}

/** Most messages are sent within this time, so nothing is shown before. */
const SHORT_MS = 1_000;

/** Shows that a message or a comment was refused, or is waiting to be sent. */
export function DeliveryStatus({
  message: { state, createdAt },
  color,
  Text,
  children,
}: DeliveryStatusProps) {
  const [isLong, setLong] = useState(() => Date.now() - createdAt > SHORT_MS);
  useTimeout(() => setLong(true), state === 'waiting' && !isLong ? SHORT_MS : null);
  if (state === 'delivered' || (state === 'waiting' && !isLong)) return children;
  const isRefused = state === 'refused';
  return (
    <State>
      <Icon name={isRefused ? IconNames.Warning : IconNames.Time} size={14} color={color} />
      <Text style={{ color, marginBottom: 0 }}>
        {I18n.t(isRefused ? 'client.outbox.notSent' : 'client.outbox.notSentYet')}
      </Text>
    </State>
  );
}

const State = styled(RowTransparent)({ alignItems: 'center', columnGap: 3 });
