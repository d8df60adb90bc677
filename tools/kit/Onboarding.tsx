import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { Icon } from '@/shared/icons/Icon';
import { Button, NextButton, SkipButton, SquareButton, SystemAppleButton } from '@/shared/onboarding/buttons';
import { LogoFooter, NextBackFooter } from '@/shared/onboarding/footers';
import { Wrapper as Frame } from '@/shared/onboarding/frame';
import { TachHeader } from '@/shared/onboarding/headers';
import { Content, Subtext, Subtitle, Title, Wrapper } from '@/shared/onboarding/layout';
import { colors } from '@/shared/theme/colors';
import { Group } from './Group';

const press = () => {};

/** The dark components of sign-in and first-run setup. */
export function Onboarding() {
  return (
    <Group title="Onboarding" wide>
      <Frame>
        <Wrapper>
          <TachHeader progress={3} />
          <Content style={{ alignItems: 'center', gap: 16, padding: 24 }}>
            <Title align="center">{I18n.t('client.onboarding.location.index.title')}</Title>
            <Subtitle>{I18n.t('client.onboarding.location.index.subtitle1')}</Subtitle>
            <Subtext>{I18n.t('client.onboarding.location.index.subtext')}</Subtext>
            <Button title="Add photo" bgColor={colors.red1} color={colors.nearWhite} onPress={press} />
            <SquareButton
              accessibilityLabel="Facebook"
              width={50}
              bgColor={colors.facebookBlue}
              renderContent={() => <Icon name={IconNames.Facebook} color={colors.white} />}
              onPress={press}
            />
            <SystemAppleButton width="80%" onPress={press} />
          </Content>
          <NextBackFooter
            BackButtonComponent={<SkipButton onPress={press} />}
            NextButtonComponent={<NextButton onPress={press} />}
          />
          <LogoFooter />
        </Wrapper>
      </Frame>
    </Group>
  );
}
