import type { ReactNode } from 'react';
import { View } from 'react-native';
import { I18n } from '@/localization';
import type { Location } from '@/model/records';
import { useLatest } from '@/shared/hooks/useLatest';
import { ModalPage } from '@/shared/modals/ModalPage';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { styled } from '@/shared/theme/styled';
import { FindMeSelector } from './FindMeSelector';
import { LocationPickerInput } from './LocationPickerInput';

interface LocationSelectorModalProps {
  isVisible: boolean;
  /** Called only with complete places. For others the modal shows an error. */
  onSet: (place: Location) => void;
  onClose: () => void;
  /** Google's place types; by default only towns. */
  types?: string;
  /** The content of the button that selects the town at the rider's position. Without it there is no such button. */
  FindMeComponent?: ReactNode;
}

/** A full-screen place search. The parent has to close it. */
export function LocationSelectorModal(props: LocationSelectorModalProps) {
  const { isVisible, onSet, onClose, types, FindMeComponent } = props;
  const { error } = useNotificationBar();
  // Ignores places that arrive while the page is closing.
  const isOpen = useLatest(isVisible);
  const select = (place: Location) => isOpen.current && onSet(place);

  return (
    <ModalPage
      title={I18n.t('client.newsFeedTab.locationSelectorListTitle')}
      isOpen={isVisible}
      onClose={onClose}
    >
      <Search>
        <LocationPickerInput autoFocus types={types} setLocation={select}>
          {FindMeComponent ? (
            <FindMeSelector onSelect={select} onError={error}>
              {FindMeComponent}
            </FindMeSelector>
          ) : null}
        </LocationPickerInput>
      </Search>
    </ModalPage>
  );
}

const Search = styled(View)({ flex: 1, width: '100%', maxWidth: 640, alignSelf: 'center' });
