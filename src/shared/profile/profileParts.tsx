import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { View } from 'react-native';
import { IconNames } from '@/model/drawings';
import { Icon } from '@/shared/icons/Icon';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { BodySmall, OverpassLight, Title2 } from '@/shared/typography';

// What the pages about a rider are made of.

export const Box = styled(View)({ padding: spacing(2) });
export const Section = styled(View)({ margin: spacing(2) });
export const Subtitle = styled(BodySmall)((theme) => ({ color: theme.buttonSecondary }));
export const Heading = styled(Title2)((theme) => ({ color: theme.textFaint, textTransform: 'uppercase' }));
/** A number that a rider is proud of. */
export const StatValue = styled(OverpassLight)({ fontSize: 32 });

export interface HeroContainerProps {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A row that stands on the lower part of the cover above it. */
export const HeroContainer = ({ children, style }: HeroContainerProps) => (
  <View style={style}>{children}</View>
);

/** Leads out of something for good. */
export const LogoutIcon = () => <Icon name={IconNames.X} size={40} color={colors.red2} />;
