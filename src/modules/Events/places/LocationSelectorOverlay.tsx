import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { I18n } from '@/localization';
import { useDoubleTapGuard } from '@/platform/doubleTapGuard';
import { PrimaryButton } from '@/shared/components/buttons';
import { SafeAreaView } from '@/shared/components/SafeAreaView';
import { toGeoJsonPoint } from '@/shared/location/places';
import { type PlaceChoice, placeById } from '@/shared/places/usePlaceChoice';
import { styled } from '@/shared/theme/styled';
import { LocationSelectorList } from './LocationSelectorList';
import { useAddressUnderPin } from './useAddressUnderPin';

/** The heights of the bars that cover the top and the bottom of the caller's map, without the safe area. */
export { HEADER_HEIGHT } from './LocationSelectorList';
export const FOOTER_HEIGHT = 80;

export interface LocationSelectorOverlayProps {
  /** The centre of the map below, longitude first. Empty until it is known. */
  coords: readonly number[];
  /** Gets a complete place, or a point that has its coordinates as its name. */
  choice: PlaceChoice;
  onClose: () => void;
  /** Called when the map below has to be shown or hidden. */
  onUseMap?: (isMapVisible: boolean) => void;
}

/** Lets the rider search for a place, or choose one by moving the map below a pin. The map belongs to the caller. */
export function LocationSelectorOverlay(props: LocationSelectorOverlayProps) {
  const { coords, choice, onClose, onUseMap } = props;
  const [isMapVisible, setIsMapVisible] = useState(false);
  useDoubleTapGuard(isMapVisible);
  const [text, setText] = useState('');
  const pinnedPlace = useAddressUnderPin(isMapVisible ? coords : noCoordinates, ({ text }) => setText(text));
  const isSearchingAddress = isMapVisible && coords.length > 0 && !pinnedPlace;

  function type(newText: string) {
    choice.cancel();
    setText(newText);
  }

  function setMapVisible(isVisible: boolean) {
    if (isVisible !== isMapVisible) choice.cancel();
    setIsMapVisible(isVisible);
    onUseMap?.(isVisible);
  }

  function confirm() {
    if (!pinnedPlace) return;
    const { address, longitude, latitude, text } = pinnedPlace;
    const point = { location: toGeoJsonPoint(longitude, latitude), humanized: text };
    choice.choose(address?.place_id ? placeById(address.place_id) : { id: text, find: async () => point });
  }

  return (
    <View pointerEvents="box-none" style={StyleSheet.absoluteFill}>
      <Sheet edges={['top', 'left', 'right']} style={!isMapVisible && { flex: 1 }}>
        <Page>
          <LocationSelectorList
            value={isSearchingAddress ? I18n.t('client.events.map.refreshBtnLoading') : text}
            setValue={type}
            onCloseSelector={onClose}
            choice={choice}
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
              disabled={!pinnedPlace || choice.pendingId !== undefined}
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
