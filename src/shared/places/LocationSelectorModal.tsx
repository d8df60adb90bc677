import type { ReactNode } from 'react';
import { Platform, View } from 'react-native';
import { I18n } from '@/localization';
import type { Location } from '@/model/records';
import { ThemedSafeAreaView } from '@/shared/components/themedContainers';
import { BareModal } from '@/shared/modals/BareModal';
import { BackButton } from '@/shared/navigation/BackButton';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { OverpassReg } from '@/shared/typography';
import { FindMeSelector } from './FindMeSelector';
import { LocationPickerInput } from './LocationPickerInput';
import { usePlaceChoice } from './usePlaceChoice';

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
  const choice = usePlaceChoice(isVisible, onSet);
  const title = I18n.t('client.newsFeedTab.locationSelectorListTitle');

  return (
    <BareModal shape="page" label={title} isOpen={isVisible} onClose={onClose}>
      <ThemedSafeAreaView edges={['top', 'left', 'right']} style={{ flex: 1 }}>
        <Page>
          <Header>
            <BackButton onPress={onClose} />
            <Title role="heading">{title}</Title>
          </Header>
          <LocationPickerInput autoFocus types={types} choice={choice}>
            {FindMeComponent ? (
              <FindMe>
                <FindMeSelector choice={choice}>{FindMeComponent}</FindMeSelector>
              </FindMe>
            ) : null}
          </LocationPickerInput>
        </Page>
      </ThemedSafeAreaView>
    </BareModal>
  );
}

const Header = styled(View)({ flexDirection: 'row', alignItems: 'center', paddingRight: spacing(2) });
/** As large and heavy as the titles of the platform. */
const Title = styled(OverpassReg)({
  flex: 1,
  ...(Platform.OS === 'ios' ? { fontSize: 17, fontWeight: '600' } : { fontSize: 20, fontWeight: '500' }),
});
const Page = styled(View)({ flex: 1, width: '100%', maxWidth: 640, alignSelf: 'center' });
/** With the field's own margin, 24 points from the right. */
const FindMe = styled(View)({ marginRight: spacing(1) });
