import { logger } from '@/core/logger';
import { ContactType } from '@/model/community';
import type { ChannelMessage } from '@/model/records';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { actionCreators } from './contactsSlice';

/** Handles the server's messages about its progress in matching the address book. */
export function useIngestMessage() {
  const dispatch = useAppDispatch();
  const riderId = useAppSelector((state) => state.myProfile._id);
  const isOfDevice = ({ payload }: ChannelMessage) => payload.type === ContactType.Device;

  return {
    onIngestCompleted(message: ChannelMessage): void {
      if (isOfDevice(message)) dispatch(actionCreators.setDeviceSavingStatus('completed'));
    },
    onIngestFailed(message: ChannelMessage): void {
      if (!isOfDevice(message)) return;
      dispatch(actionCreators.setDeviceSavingStatus('failed'));
      logger.tag('contacts').warn(`ingesting device contacts failed for: ${riderId}`);
    },
  };
}
