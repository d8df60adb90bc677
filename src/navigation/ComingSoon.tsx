import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { IconNames } from '@/model/drawings';
import { CenteredXY } from '@/shared/components/layout';
import { ThemedBackground } from '@/shared/components/themedContainers';
import { Icon } from '@/shared/icons/Icon';
import { useTheme } from '@/shared/theme';
import { Body, Title3 } from '@/shared/typography';

const HEADLINE = 'Still in the workshop';
const MESSAGE = 'This part of Brumo is on its way.';

/** Stands where a feature is still to come. `title` is for screens whose title the navigator does not know. */
export function ComingSoon({ title }: { title?: string }) {
  const navigation = useNavigation();
  const theme = useTheme();

  useLayoutEffect(() => {
    if (title) navigation.setOptions({ headerShown: true, title });
  }, [navigation, title]);

  return (
    <ThemedBackground>
      <CenteredXY>
        <Icon name={IconNames.Wrench} size={72} color={theme.textFaint} />
        <Title3 mb={8}>{HEADLINE}</Title3>
        <Body align="center">{MESSAGE}</Body>
      </CenteredXY>
    </ThemedBackground>
  );
}
