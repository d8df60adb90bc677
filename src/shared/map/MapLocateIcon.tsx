import { View } from 'react-native';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { ThemedActivityIndicator } from '@/shared/components/spinners';
import { Icon } from '@/shared/icons/Icon';
import { floatingShadow } from '@/shared/theme/shadows';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { Body } from '@/shared/typography';

const SIZE = 50;

/** The icon of the button that centres the map on the rider. */
export function MapLocateIcon({ isBusy = false }: { isBusy?: boolean }) {
  const { textDefault } = useTheme();
  return (
    <Disc>{isBusy ? <ThemedActivityIndicator /> : <Icon name={IconNames.Locate} color={textDefault} />}</Disc>
  );
}

/** The content of the button that makes the map follow the rider again after it was moved. */
export function RecentreButton() {
  const { textButtonPrimary } = useTheme();
  return (
    <Disc style={{ width: 120 }}>
      <Icon name={IconNames.Locate} color={textButtonPrimary} />
      <Body mb={0} style={{ color: textButtonPrimary }}>
        {I18n.t('client.activities.tracking.recentreButton')}
      </Body>
    </Disc>
  );
}

const Disc = styled(View)((theme) => ({
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'center',
  gap: spacing(0.5),
  width: SIZE,
  height: SIZE,
  borderRadius: SIZE / 2,
  backgroundColor: theme.deepBackground,
  ...floatingShadow,
}));
