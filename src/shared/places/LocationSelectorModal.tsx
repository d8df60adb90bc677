import type { ReactNode } from 'react';
import { Modal, Platform, View } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { I18n } from '@/localization';
import type { Location } from '@/model/records';
import { Container } from '@/shared/components/layout';
import { useTurn } from '@/shared/components/modalTurns';
import { KeyboardAvoidingContainer, ThemedSafeAreaView } from '@/shared/components/themedContainers';
import { BackButton } from '@/shared/navigation/BackButton';
import { NotificationBar } from '@/shared/notificationBar/NotificationBar';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { OverpassBold } from '@/shared/typography';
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
export function LocationSelectorModal({ isVisible, onSet, onClose, ...list }: LocationSelectorModalProps) {
  const isOpen = useTurn(isVisible);
  return (
    <Modal visible={isOpen} animationType="slide" statusBarTranslucent onRequestClose={onClose}>
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <ThemedSafeAreaView style={{ flex: 1 }}>
          <KeyboardAvoidingContainer>
            <LocationSelectorList
              {...list}
              onCloseSelector={onClose}
              // While the page slides out, what comes late is no choice any more.
              setLocation={(place) => isVisible && onSet(place)}
            />
          </KeyboardAvoidingContainer>
        </ThemedSafeAreaView>
        {/* The application's own lies behind this page. */}
        <NotificationBar />
      </SafeAreaProvider>
    </Modal>
  );
}

interface LocationSelectorListProps extends Pick<LocationSelectorModalProps, 'types' | 'FindMeComponent'> {
  onCloseSelector: () => void;
  setLocation: (place: Location) => void;
}

function LocationSelectorList(props: LocationSelectorListProps) {
  const { onCloseSelector, setLocation, types, FindMeComponent } = props;
  const { error } = useNotificationBar();
  return (
    <Page>
      <Header>
        <BackButton onPress={onCloseSelector} />
        <Title accessibilityRole="header">{I18n.t('client.newsFeedTab.locationSelectorListTitle')}</Title>
      </Header>
      <LocationPickerInput autoFocus types={types} setLocation={setLocation}>
        {FindMeComponent ? (
          <FindMeSelector onSelect={setLocation} onError={error}>
            {FindMeComponent}
          </FindMeSelector>
        ) : null}
      </LocationPickerInput>
    </Page>
  );
}

const Page = styled(Container)({ width: '100%', maxWidth: 640, alignSelf: 'center' });
const Header = styled(View)({ flexDirection: 'row', alignItems: 'center', paddingRight: spacing(2) });
const Title = styled(OverpassBold)({ fontSize: Platform.OS === 'android' ? 20 : 17 });
