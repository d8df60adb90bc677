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

/** Notes at once what the rider did with a new rider's card, and tells the server. Fails when the server didn't take it. */
export function useWelcomeEvent() {
  const dispatch = useAppDispatch();
  return async ({ profileId, type }: WelcomeEvent): Promise<void> => {
    const event = { sink: profileId, type };
    dispatch(actionCreators.saveWelcomeEvent(event));
    try {
      await createAction(ActionTypes.SAVE_WELCOME_EVENT, event);
    } catch (error) {
      // The rider may say hello again. A card that was dismissed stays away all the same.
      if (type === WelcomeType.Like) dispatch(actionCreators.forgetWelcomeEvent(event));
      throw error;
    }
  };
}
