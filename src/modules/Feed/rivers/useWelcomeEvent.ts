import { createAction } from '@/api/actions';
import { ActionTypes } from '@/model/commands';
import type { WelcomeType } from '@/model/community';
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
    await createAction(ActionTypes.SAVE_WELCOME_EVENT, event);
  };
}
