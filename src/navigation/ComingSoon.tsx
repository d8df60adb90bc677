import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { IconNames } from '@/model/drawings';
import { CenteredXY } from '@/shared/components/layout';
import { ThemedBackground } from '@/shared/components/themedContainers';
import { Icon } from '@/shared/icons/Icon';
import { spacing, useTheme } from '@/shared/theme';
import { Body, Title3, Title4 } from '@/shared/typography';

interface Props {
  /** For screens whose title the navigator doesn't know. */
  title?: string;
  /** What the rider opened the screen with. */
  subject?: string;
}

/** Stands where a feature is still to come. */
export function ComingSoon({ title, subject }: Props) {
  const navigation = useNavigation();
  const theme = useTheme();

  useLayoutEffect(() => {
    if (title) navigation.setOptions({ headerShown: true, title });
  }, [navigation, title]);

  return (
    <ThemedBackground>
      <CenteredXY>
        <Icon name={IconNames.Wrench} size={72} color={theme.textFaint} />
        {subject && <Title4>{subject}</Title4>}
        <Title3 mb={spacing(1)}>Still in the workshop</Title3>
        <Body align="center">This part of Brumo is on its way.</Body>
      </CenteredXY>
    </ThemedBackground>
  );
}
