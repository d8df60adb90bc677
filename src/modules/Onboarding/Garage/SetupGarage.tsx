import { useState } from 'react';
import { Analytics, Prefixes } from '@/core/analytics';
import type { Bike } from '@/model/records';
import { saveBikeDetails } from '@/modules/Garage/saveBikeDetails';
import { createUuid } from '@/platform/ids';
import type { PickedMedia } from '@/platform/mediaPicker';
import { Layer } from '@/shared/components/Layer';
import { useAttempt } from '@/shared/hooks/useAttempt';
import { useAppDispatch } from '@/store/hooks';
import { actionCreators } from '@/store/myProfile/profileSlice';
import { RNModal } from '../RNModal';
import type { StepProps } from '../stepProps';
import { BikeDetails } from './BikeDetails';
import { DetailsConfirm } from './DetailsConfirm';
import { GarageIntro } from './GarageIntro';

const thisYear = String(new Date().getFullYear());

/** Puts a first bike into the rider's garage: an introduction, then its details and its photo in a panel above it. */
export function SetupGarage({ onSkip, onNext }: StepProps) {
  // Stays the same when a save is tried again, so that the rider gets one bike and not two.
  const [clientId] = useState(createUuid);
  const [details, setDetails] = useState<Bike>({
    clientId,
    year: thisYear,
    make: '',
    model: '',
    nickname: '',
    legacy: false,
  });
  const [images, setImages] = useState<readonly PickedMedia[]>([]);
  const [isOpen, setOpen] = useState(false);
  // Also says what is seen of the panel while it slides away.
  const [page, setPage] = useState<'details' | 'confirm'>('details');
  const dispatch = useAppDispatch();

  const [finish, isBusy] = useAttempt(async () => {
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
      <Layer isInFront={!isOpen}>
        <GarageIntro onSkip={onSkip} onNext={() => setOpen(true)} />
      </Layer>
      <RNModal isVisible={isOpen}>
        {page === 'details' ? (
          <BikeDetails
            details={details}
            onChange={setDetails}
            onBack={() => setOpen(false)}
            onNext={() => setPage('confirm')}
          />
        ) : (
          <DetailsConfirm
            details={details}
            images={images}
            onChangeImage={setImages}
            onBack={() => setPage('details')}
            onNext={finish}
            disabled={isBusy}
          />
        )}
      </RNModal>
    </>
  );
}
