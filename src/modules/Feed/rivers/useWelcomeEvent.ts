import { createAction } from '@/api/actions';
import { ActionTypes } from '@/model/commands';
import { WelcomeType } from '@/model/community';
import { actionCreators } from '@/modules/Feed/newUsersSlice';
import { useAppDispatch } from '@/store/hooks';

interface WelcomeEvent {
  /** The new rider. */
  profileId: string;
  type: WelcomeType;
}

/**
 * Returns a function that stores at once how the rider interacted with a new rider's card, and then sends it. Rejects
 * when the server refuses. No older response can undo this, because only this device remembers it.
 */
export function useWelcomeEvent() {
  const dispatch = useAppDispatch();
  return async ({ profileId, type }: WelcomeEvent): Promise<void> => {
    const event = { sink: profileId, type };
    dispatch(actionCreators.saveWelcomeEvent(event));
    try {
      await createAction(ActionTypes.SAVE_WELCOME_EVENT, event);
    } catch (error) {
      // After a failed hello the rider may try again. A dismissed card stays away.
      if (type === WelcomeType.Like) dispatch(actionCreators.deleteWelcomeEvent(event));
      throw error;
    }
  };
}
