import { useRef, useState } from 'react';
import { Analytics, Prefixes } from '@/core/analytics';
import { I18n } from '@/localization';
import type { Location } from '@/model/records';
import { useAsyncTask } from '@/shared/hooks/useAsyncTask';
import { FindMeLabel } from '@/shared/places/FindMeSelector';
import { LocationSelectorModal } from '@/shared/places/LocationSelectorModal';
import { useUpdateMyProfile } from '@/shared/profile/useMyProfile';
import { RNModal } from '../RNModal';
import type { StepProps } from '../stepProps';
import { Confirm } from './Confirm';
import { Index } from './Index';

type SubState = 'INDEX' | 'SET_LOCATION' | 'CONFIRM';

/** The step that sets the rider's area: an introduction, a place search and a confirmation. */
export function LocationHandler({ onNext, onSkip, profile }: StepProps) {
  const [subState, setSubState] = useState<SubState>('INDEX');
  const [location, setLocation] = useState<Location>();
  /** The place that ends the step once it is saved. "No" takes the answer back, also while it is being saved. */
  const confirmed = useRef<Location>(undefined);
  const updateMyProfile = useUpdateMyProfile(true);

  const [save, isBusy] = useAsyncTask(async (selected: Location) => {
    confirmed.current = selected;
    await updateMyProfile({ location: selected });
    if (confirmed.current === selected) onNext();
    Analytics.logEvent(Prefixes.PROFILE)
      .update_location()
      .sendWithParameters({ humanized: selected.humanized, isOnboarding: true });
  });

  function reopenSearch() {
    confirmed.current = undefined;
    setSubState('SET_LOCATION');
  }

  return (
    <>
      <Index onNext={() => setSubState('SET_LOCATION')} onSkip={onSkip} profile={profile} />
      <LocationSelectorModal
        isVisible={subState === 'SET_LOCATION'}
        types="establishment|geocode"
        FindMeComponent={<FindMeLabel />}
        onSet={(place) => {
          setLocation(place);
          setSubState('CONFIRM');
        }}
        onClose={() => setSubState('INDEX')}
      />
      <RNModal
        label={I18n.t('client.onboarding.location.confirm.header')}
        isVisible={subState === 'CONFIRM'}
        onClose={reopenSearch}
      >
        {location && (
          <Confirm
            location={location}
            profile={profile}
            disabled={isBusy}
            onBack={reopenSearch}
            onConfirm={() => save(location)}
          />
        )}
      </RNModal>
    </>
  );
}
