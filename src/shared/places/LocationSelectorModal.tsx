import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import { I18n } from '@/localization';
import type { Location } from '@/model/records';
import { ModalPage } from '@/shared/modals/ModalPage';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { styled } from '@/shared/theme/styled';
import { FindMeSelector } from './FindMeSelector';
import { LocationPickerInput } from './LocationPickerInput';

interface LocationSelectorModalProps {
  isVisible: boolean;
  /** Gets a place that is known in full. What is no place is not handed over: the modal tells the rider so. */
  onSet: (place: Location) => void;
  onClose: () => void;
  /** Google's place types. Towns only without them. */
  types?: string;
  /** What the button shows that takes the town around the rider. Without it there is no such button. */
  FindMeComponent?: ReactNode;
}

/** The place search on a page of its own. Who shows it closes it. */
export function LocationSelectorModal(props: LocationSelectorModalProps) {
  const { isVisible, onSet, onClose, types, FindMeComponent } = props;
  const { error } = useNotificationBar();
  // While the page leaves, what comes late is no choice any more.
  const isWanted = useRef(isVisible);
  useLayoutEffect(() => {
    isWanted.current = isVisible;
  }, [isVisible]);
  const choose = (place: Location) => isWanted.current && onSet(place);

  return (
    <ModalPage
      title={I18n.t('client.newsFeedTab.locationSelectorListTitle')}
      isOpen={isVisible}
      onClose={onClose}
    >
      <Search>
        <LocationPickerInput autoFocus types={types} setLocation={choose}>
          {FindMeComponent ? (
            <FindMeSelector onSelect={choose} onError={error}>
              {FindMeComponent}
            </FindMeSelector>
          ) : null}
        </LocationPickerInput>
      </Search>
    </ModalPage>
  );
}

const Search = styled(View)({ flex: 1, width: '100%', maxWidth: 640, alignSelf: 'center' });
