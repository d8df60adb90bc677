import { useRef, useState } from 'react';
import { Analytics, Prefixes } from '@/core/analytics';
import { I18n } from '@/localization';
import type { Bike } from '@/model/records';
import { useDoubleTapGuard } from '@/platform/doubleTapGuard';
import { createUuid } from '@/platform/ids';
import type { PickedMedia } from '@/platform/mediaPicker';
import { useAsyncTask } from '@/shared/hooks/useAsyncTask';
import { useAppDispatch } from '@/store/hooks';
import { actionCreators } from '@/store/myProfile/profileSlice';
import { RNModal } from '../RNModal';
import type { StepProps } from '../stepProps';
import { BikeDetails } from './BikeDetails';
import { DetailsConfirm } from './DetailsConfirm';
import { GarageIntro } from './GarageIntro';
import { saveBikeDetails } from './saveBikeDetails';

const thisYear = String(new Date().getFullYear());

/** The step that adds the rider's first bike: an introduction, then pages for its details and its photo. */
export function SetupGarage({ onSkip, onNext }: StepProps) {
  // Stays the same in retries, so that only one bike is created.
  const [clientId] = useState(createUuid);
  const [details, setDetails] = useState<Bike>({
    clientId,
    year: thisYear,
    make: '',
    model: '',
    legacy: false,
  });
  const [images, setImages] = useState<readonly PickedMedia[]>([]);
  const [isPicking, setPicking] = useState(false);
  const [page, setPage] = useState<'intro' | 'details' | 'confirm'>('intro');
  // The buttons of the two pages lie at the same place.
  useDoubleTapGuard(page);
  /** Whether the step ends once the bike is saved. Not if the rider goes back meanwhile, maybe to correct it. */
  const isFinishing = useRef(false);
  function goBack() {
    isFinishing.current = false;
    setPage(page === 'confirm' ? 'details' : 'intro');
  }
  const dispatch = useAppDispatch();

  const [finish, isBusy] = useAsyncTask(async () => {
    isFinishing.current = true;
    await saveBikeDetails({
      details,
      images: images.map((image) => ({ ...image, clientId: createUuid() })),
    });
    Analytics.logEvent(Prefixes.BIKE)
      .save()
      .sendWithParameters({ ...details, isOnboarding: true });
    dispatch(actionCreators.addBike(details));
    if (isFinishing.current) onNext();
  });

  return (
    <>
      <GarageIntro onSkip={onSkip} onNext={() => setPage('details')} />
      <RNModal
        label={I18n.t('client.onboarding.garage.setupDetails.header')}
        isVisible={page !== 'intro'}
        onClose={goBack}
      >
        {page === 'confirm' ? (
          <DetailsConfirm
            details={details}
            images={images}
            onChangeImage={setImages}
            isPicking={isPicking}
            setPicking={setPicking}
            onBack={goBack}
            onNext={finish}
            isSaving={isBusy}
          />
        ) : (
          <BikeDetails
            details={details}
            onChange={setDetails}
            onBack={goBack}
            onNext={() => setPage('confirm')}
          />
        )}
      </RNModal>
    </>
  );
}
