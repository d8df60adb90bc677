import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { I18n } from '@/localization';
import type { Location } from '@/model/records';
import { useDoubleTapGuard } from '@/platform/doubleTapGuard';
import { PrimaryButton } from '@/shared/components/buttons';
import { SafeAreaView } from '@/shared/components/SafeAreaView';
import { toGeoJsonPoint } from '@/shared/location/places';
import { usePlaceDetails } from '@/shared/places/usePlaceDetails';
import { styled } from '@/shared/theme/styled';
import { LocationSelectorList } from './LocationSelectorList';
import { useAddressUnderPin } from './useAddressUnderPin';

/** The heights of the bars that cover the top and the bottom of the caller's map, without the safe area. */
export { HEADER_HEIGHT } from './LocationSelectorList';
export const FOOTER_HEIGHT = 80;

export interface LocationSelectorOverlayProps {
  /** The centre of the map below, longitude first. Empty until it is known. */
  coords: readonly number[];
  /** Called with a complete place, or with a point that has its coordinates as its name. */
  onSet: (place: Location) => void;
  onClose: () => void;
  /** Called when the map below has to be shown or hidden. */
  onUseMap?: (isMapVisible: boolean) => void;
}

/** Lets the rider search for a place, or choose one by moving the map below a pin. The map belongs to the caller. */
export function LocationSelectorOverlay(props: LocationSelectorOverlayProps) {
  const { coords, onSet, onClose, onUseMap } = props;
  const [isMapVisible, setIsMapVisible] = useState(false);
  useDoubleTapGuard(isMapVisible);
  const [text, setText] = useState('');
  const pinnedPlace = useAddressUnderPin(isMapVisible ? coords : noCoordinates, ({ text }) => setText(text));
  const { select, selectedId } = usePlaceDetails(onSet);
  const isSearchingAddress = isMapVisible && coords.length > 0 && !pinnedPlace;

  function setMapVisible(isVisible: boolean) {
    setIsMapVisible(isVisible);
    onUseMap?.(isVisible);
  }

  function confirm() {
    if (!pinnedPlace) return;
    const { address, longitude, latitude, text } = pinnedPlace;
    if (address?.place_id) select({ placeId: address.place_id });
    else onSet({ location: toGeoJsonPoint(longitude, latitude), humanized: text });
  }

  return (
    <View pointerEvents="box-none" style={StyleSheet.absoluteFill}>
      <Sheet edges={['top', 'left', 'right']} style={!isMapVisible && { flex: 1 }}>
        <Page>
          <LocationSelectorList
            value={isSearchingAddress ? I18n.t('client.events.map.refreshBtnLoading') : text}
            setValue={setText}
            onCloseSelector={onClose}
            setLocation={onSet}
            isMapVisible={isMapVisible}
            onUseMap={setMapVisible}
          />
        </Page>
      </Sheet>
      {isMapVisible && (
        <Footer edges={['bottom', 'left', 'right']}>
          <Confirm>
            <PrimaryButton
              size="sm"
              title={I18n.t('client.events.compose.mapLocationSelectBtn')}
              disabled={!pinnedPlace || selectedId !== undefined}
              onPress={confirm}
            />
          </Confirm>
        </Footer>
      )}
    </View>
  );
}

const noCoordinates: readonly number[] = [];

const Sheet = styled(SafeAreaView)((theme) => ({ backgroundColor: theme.deepBackground }));
const Page = styled(View)({ flexGrow: 1, flexShrink: 1, width: '100%', maxWidth: 640, alignSelf: 'center' });
const Footer = styled(SafeAreaView)((theme) => ({
  position: 'absolute',
  bottom: 0,
  left: 0,
  right: 0,
  backgroundColor: theme.deepBackground,
}));
const Confirm = styled(View)({
  height: FOOTER_HEIGHT,
  width: '90%',
  maxWidth: 480,
  alignSelf: 'center',
  justifyContent: 'center',
});
