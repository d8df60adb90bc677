import { useState } from 'react';
import { Analytics, Prefixes } from '@/core/analytics';
import { I18n } from '@/localization';
import type { Bike } from '@/model/records';
import { createUuid } from '@/platform/ids';
import type { PickedMedia } from '@/platform/mediaPicker';
import { useAsyncTask } from '@/shared/hooks/useAsyncTask';
import { ModalPage } from '@/shared/modals/ModalPage';
import { useAppDispatch } from '@/store/hooks';
import { actionCreators } from '@/store/myProfile/profileSlice';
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
  const [page, setPage] = useState<'intro' | 'details' | 'confirm'>('intro');
  const dispatch = useAppDispatch();

  const [finish, isBusy] = useAsyncTask(async () => {
    await saveBikeDetails({
      details,
      images: images.map((image) => ({ ...image, clientId: createUuid() })),
    });
    Analytics.logEvent(Prefixes.BIKE)
      .save()
      .sendWithParameters({ ...details, isOnboarding: true });
    dispatch(actionCreators.addBike(details));
    onNext();
  });

  return (
    <>
      <GarageIntro onSkip={onSkip} onNext={() => setPage('details')} />
      <ModalPage
        title={I18n.t('client.onboarding.garage.setupDetails.header')}
        isOpen={page !== 'intro'}
        onClose={() => setPage('intro')}
      >
        <BikeDetails
          details={details}
          onChange={setDetails}
          onBack={() => setPage('intro')}
          onNext={() => setPage('confirm')}
        />
      </ModalPage>
      <ModalPage
        title={I18n.t('client.onboarding.garage.confirmDetails.header')}
        isOpen={page === 'confirm'}
        onClose={() => setPage('details')}
      >
        <DetailsConfirm
          details={details}
          images={images}
          onChangeImage={setImages}
          onNext={finish}
          disabled={isBusy}
        />
      </ModalPage>
    </>
  );
}
