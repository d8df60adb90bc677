/*
 * Turns the server's reports on an address book into the `deviceSavingStatus` of the contacts
 * slice. `useAddressBook` derives its matching state from that status and requests the matches
 * again once it is 'completed'.
 */
import { logger } from '@/core/logger';
import { ContactType } from '@/model/community';
import type { ChannelMessage } from '@/model/records';
import { useMyProfileId } from '@/shared/profile/useMyProfile';
import { useAppDispatch } from '@/store/hooks';
import { actionCreators } from './contactsSlice';

/** Handles the server's messages about its progress in matching the address book. */
export function useIngestMessage() {
  const dispatch = useAppDispatch();
  const riderId = useMyProfileId();
  // Both handlers ignore messages about other sources, which would otherwise end the matching of
  // the address book too early.
  const isAboutDevice = ({ payload }: ChannelMessage) => payload.type === ContactType.Device;

  return {
    onIngestCompleted(message: ChannelMessage): void {
      if (isAboutDevice(message)) dispatch(actionCreators.setDeviceSavingStatus('completed'));
    },
    onIngestFailed(message: ChannelMessage): void {
      if (!isAboutDevice(message)) return;
      dispatch(actionCreators.setDeviceSavingStatus('failed'));
      logger.tag('contacts').warn(`ingesting device contacts failed for: ${riderId}`);
    },
  };
}
