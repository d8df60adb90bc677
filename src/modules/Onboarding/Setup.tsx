import { type ComponentType, useEffect, useState } from 'react';
import { Analytics, Prefixes } from '@/core/analytics';
import { I18n } from '@/localization';
import { useDoubleTapGuard } from '@/platform/doubleTapGuard';
import { useLatest } from '@/shared/hooks/useLatest';
import { useBackButton } from '@/shared/navigation/useBackButton';
import { Wrapper } from '@/shared/onboarding/frame';
import { keyboardTapsContext } from '@/shared/onboarding/layout';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { useToast } from '@/shared/toasts/useToast';
import { useAppDispatch } from '@/store/hooks';
import { actionCreators } from '@/store/myProfile/profileSlice';
import { SetupGarage } from './Garage/SetupGarage';
import { LocationHandler } from './Location/LocationHandler';
import { SetupProfile } from './Profile/SetupProfile';
import { SetupRidingStyles } from './RidingStyles/SetupRidingStyles';
import { SetupComplete } from './SetupComplete';
import { SetupOverview } from './SetupOverview';
import { StepEntrance } from './StepEntrance';
import type { StepProps } from './stepProps';

interface Step {
  /** The step's name in analytics. */
  readonly key: string;
  readonly Screen: ComponentType<StepProps>;
  /** Whether suggestions can be tapped while the keyboard is open. In other steps a tap only closes the keyboard. */
  readonly hasSuggestions?: boolean;
}

/** The steps in order. The rider can't go back. */
const steps: readonly [Step, ...Step[]] = [
  { key: 'OVERVIEW', Screen: SetupOverview },
  { key: 'PROFILE', Screen: SetupProfile },
  { key: 'RIDING_STYLES', Screen: SetupRidingStyles },
  { key: 'LOCATION', Screen: LocationHandler, hasSuggestions: true },
  { key: 'GARAGE', Screen: SetupGarage, hasSuggestions: true },
  { key: 'COMPLETE', Screen: SetupComplete },
];
/** A rider with a username can skip the remaining steps: the next start opens the tabs. */
const NAME_STEP = steps.findIndex(({ key }) => key === 'PROFILE');

const analytics = Analytics.logEvent(Prefixes.ONBOARDING);
/** The steps that were shown since the application started. */
const viewedSteps = new Set<string>();

/** Leads a new rider through the steps. */
export function Setup() {
  const dispatch = useAppDispatch();
  const profile = useMyProfile();
  const { viewedTutorial } = profile;
  const toast = useToast();
  const [position, setPosition] = useState(0);
  const latestPosition = useLatest(position);
  const { key, Screen, hasSuggestions = false } = steps[position] ?? steps[0];

  useDoubleTapGuard(key);
  useEffect(() => void dispatch(actionCreators.fetchAvailableRidingStyles()), [dispatch]);

  useEffect(() => {
    const parameters = { screen: key, position };
    analytics.view().sendWithParameters(parameters);
    if (!viewedSteps.has(key)) analytics.firstView().sendWithParameters(parameters);
    viewedSteps.add(key);
  }, [key, position]);

  useEffect(() => {
    if (position > NAME_STEP && !viewedTutorial) dispatch(actionCreators.hasViewedTutorial());
  }, [dispatch, position, viewedTutorial]);

  useBackButton(() => {
    toast.show(I18n.t('client.onboarding.overview.earlyExitToast'));
    return true;
  });

  const leaveStep = (action: 'next' | 'skip') => () => {
    // The rider may have skipped the step while it was being saved.
    if (latestPosition.current !== position) return;
    analytics[action]().sendWithParameters({ screen: key, position });
    setPosition(Math.min(position + 1, steps.length - 1));
  };

  return (
    <keyboardTapsContext.Provider value={hasSuggestions}>
      <Wrapper>
        <StepEntrance key={key} isFirst={position === 0}>
          <Screen onNext={leaveStep('next')} onSkip={leaveStep('skip')} profile={profile} />
        </StepEntrance>
      </Wrapper>
    </keyboardTapsContext.Provider>
  );
}
