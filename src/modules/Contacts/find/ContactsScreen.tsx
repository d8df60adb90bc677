/*
 * Shows the address book and Facebook pages as tabs, with an invite button floating over them. The
 * tabs come from `useContactSources`, which also decides on the callout's buttons, so both offer
 * the same sources. The route's `tab` parameter sets the page to start with, and after that the
 * tab bar sets the index.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { View } from 'react-native';
import { Analytics, Prefixes } from '@/core/analytics';
import { I18n } from '@/localization';
import { ContactType } from '@/model/community';
import { IconNames } from '@/model/drawings';
import { SignedInRoutes } from '@/model/routes';
import { indexOfTab, StyledTabBar } from '@/shared/components/StyledTabBar';
import { SwipingTabs } from '@/shared/components/SwipingTabs';
import { ThemedBackground } from '@/shared/components/themedContainers';
import { ComposeButton, ComposeButtonKeys } from '@/shared/composeMenu/ComposeButton';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useWindowBreadth } from '@/shared/utilities/window';
import { useContactSources } from '../useContactSources';
import { Device } from './Device';
import { Facebook } from './Facebook';

/** Finds friends in the phone's address book and on Facebook. */
export function ContactsScreen({ route, navigation }: NativeStackScreenProps<SignedInParams, 'Contacts'>) {
  const titles = {
    [ContactType.Device]: I18n.t('client.contacts.device.tab'),
    [ContactType.Facebook]: 'Facebook',
  };
  // Keeps the order of the sources, so `index` is a position in that list and not a fixed number
  // for a page.
  const tabs = useContactSources().map((key) => ({ key, title: titles[key] }));
  // The function runs on the first render only: a later change of the `tab` parameter does not
  // move the rider to another page.
  const [index, setIndex] = useState(() => indexOfTab(tabs, route.params?.tab));

  // Half the window, even if there is a single tab: 200 in a window 400 wide.
  const tabWidth = useWindowBreadth() / 2;

  // Without a source there are no pages, and the invite button is left out as well. This return
  // must stay below the hooks, which React needs to run in the same order in each render.
  if (tabs.length === 0) return <ThemedBackground />;
  return (
    <ThemedBackground>
      <SwipingTabs
        tabs={tabs}
        index={index}
        onIndexChange={setIndex}
        isSwipeable={false}
        renderPage={(key) => (key === ContactType.Device ? <Device /> : <Facebook />)}
        renderTabBar={(bar) => <StyledTabBar {...bar} width={tabWidth} />}
      />
      <Corner>
        <ComposeButton
          name={ComposeButtonKeys.INVITE}
          icon={IconNames.Share}
          label={I18n.t('client.contacts.landing.composeBtnLabel')}
          onPress={() => {
            Analytics.logEvent(Prefixes.CONTACTS).inviteBtnPress().send();
            navigation.navigate(SignedInRoutes.Invite, { origin: 'contacts-screen' });
          }}
        />
      </Corner>
    </ThemedBackground>
  );
}

const Corner = styled(View)({ position: 'absolute', right: spacing(2), bottom: spacing(2) });
