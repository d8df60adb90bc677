/*
 * Ends the setup with three large picture buttons, each of which leads to a different tab. A press
 * passes the tab's route to one function, which reports the choice to the API and to analytics and
 * then replaces the navigation state. The step takes no props, since it leaves the setup by
 * navigation and not through onNext.
 */
import { useNavigation } from '@react-navigation/native';
import { ImageBackground } from 'expo-image';
import { View } from 'react-native';
import { emitOnboardingComplete } from '@/api/profiles';
import { Analytics, Prefixes } from '@/core/analytics';
import { I18n } from '@/localization';
import { SignedInRoutes, TabBarRoute } from '@/model/routes';
import { Touchable } from '@/shared/components/Touchable';
import { LogoFooter } from '@/shared/onboarding/footers';
import { Wrapper } from '@/shared/onboarding/layout';
import { colors } from '@/shared/theme/colors';
import { styled } from '@/shared/theme/styled';
import { Body, Title2 } from '@/shared/typography';
import { FullTach } from './FullTach';

/**
 * The key selects the texts as well as the React key: connect reads
 * client.onboarding.final.connect.title and its subtitle. The constant assertion keeps the routes
 * as literal types, from which finish derives the values it accepts.
 */
const choices = [
  {
    key: 'connect',
    color: '#9CB33F',
    picture: require('../../../assets/onboarding/connect.webp'),
    screen: TabBarRoute.FIND,
  },
  {
    key: 'ride',
    color: '#5CA0C9',
    picture: require('../../../assets/onboarding/ride.webp'),
    screen: TabBarRoute.EVENTS,
  },
  {
    key: 'share',
    color: colors.error,
    picture: require('../../../assets/onboarding/share.webp'),
    screen: TabBarRoute.FEED,
  },
] as const;

/** The last step, which lets the rider choose the first screen. */
export function SetupComplete() {
  const navigation = useNavigation();

  function finish(screen: (typeof choices)[number]['screen']) {
    // Not awaited, so a slow request doesn't keep the rider on this page.
    void emitOnboardingComplete({ firstAction: screen });
    Analytics.logEvent(Prefixes.ONBOARDING).exit().sendWithParameters({ first_action: screen });
    // The reset leaves Main as the only route, so the back button can't return to the setup. The
    // nested screen parameter selects the tab within Main.
    navigation.reset({ index: 0, routes: [{ name: SignedInRoutes.Main, params: { screen } }] });
  }

  return (
    <Wrapper>
      <Page>
        <FullTach />
        <View>
          {choices.map(({ key, color, picture, screen }) => (
            <Choice key={key} accessibilityRole="button" onPress={() => finish(screen)}>
              <Picture source={picture}>
                <Title2 align="center" textTransform="uppercase" mb={0} style={{ color }}>
                  {I18n.t(`client.onboarding.final.${key}.title`)}
                </Title2>
                <Body align="center" textTransform="uppercase" style={{ color }}>
                  {I18n.t(`client.onboarding.final.${key}.subtitle`)}
                </Body>
              </Picture>
            </Choice>
          ))}
        </View>
        <LogoFooter />
      </Page>
    </Wrapper>
  );
}

const Page = styled(View)({ flexGrow: 1, justifyContent: 'space-between' });
/**
 * Three choices take 3 × 170 = 510 points of height, and the page shares out what remains above
 * and below them.
 */
const Choice = styled(Touchable)({ height: 170 });
const Picture = styled(ImageBackground)({ flex: 1, alignItems: 'center', justifyContent: 'center' });
