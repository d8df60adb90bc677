import { outbox } from '@/api/outbox';
import { I18n } from '@/localization';
import { openDynamicActionSheet } from '@/shared/components/useDynamicActionSheet';

/** Opens a dialog in which the rider can retry or delete a refused command. */
export const offerRetry = (id: string, onDelete = () => outbox.remove(id)) =>
  openDynamicActionSheet({
    options: [
      { display: I18n.t('client.outbox.sendAgain'), handler: () => outbox.retry(id) },
      { display: I18n.t('client.outbox.delete'), handler: onDelete, isDestructive: true },
    ],
  });
