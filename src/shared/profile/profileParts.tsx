import type { ReactNode } from 'react';
import { View } from 'react-native';
import { IconNames } from '@/model/drawings';
import { Icon } from '@/shared/icons/Icon';
import { PathIcon } from '@/shared/icons/PathIcon';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { BodySmall, Label, OverpassLight, Title2 } from '@/shared/typography';
import { useWindowBreadth } from '@/shared/utilities/window';

// Building blocks of the profile pages.

export const Box = styled(View)({ padding: spacing(2) });

/** A section of the profile page. */
export const Section = styled(View)({ margin: spacing(2) });

const SectionTitle = styled(Title2)((theme) => ({
  flexShrink: 1,
  textAlign: 'center',
  color: theme.textLowContrast,
  textTransform: 'uppercase',
  letterSpacing: 0.8,
}));
export const Heading = ({ children }: { children: ReactNode }) => (
  <SectionTitle role="heading">{children}</SectionTitle>
);
/** The text below a title or a number. */
export const Subtitle = styled(BodySmall)((theme) => ({ color: theme.textButtonPrimary }));
/** A number in the rider's statistics. */
export const StatValue = styled(OverpassLight)({ fontSize: 32, lineHeight: 40, marginBottom: -4 });

export const TextListContainer = styled(View)({
  flexDirection: 'row',
  flexWrap: 'wrap',
  alignItems: 'center',
  justifyContent: 'center',
  marginVertical: spacing(1),
});
/** One of several short texts in a list. */
export const ListItem = styled(Label)((theme) => ({
  paddingHorizontal: spacing(1),
  paddingBottom: spacing(1),
  marginBottom: 0,
  textAlign: 'center',
  textTransform: 'uppercase',
  color: theme.textLowContrast,
}));

/** A row that lies on the lower part of the cover above it. */
export const HeroContainer = ({ children }: { children: ReactNode }) => (
  <HeroRow style={{ marginTop: -Math.min(0.46 * useWindowBreadth(), MAX_OVERLAP) }}>{children}</HeroRow>
);
/** That of large phones. On wider screens, the texts below the hero would lie on the cover, too. */
const MAX_OVERLAP = 200;
const HeroRow = styled(View)({
  flexDirection: 'row',
  alignItems: 'flex-end',
  justifyContent: 'space-evenly',
});

/** Marks what can be edited. */
export const PencilIcon = () => (
  <Icon
    name={IconNames.Pencil}
    size={32}
    color={useTheme().textLowContrast}
    style={{ marginRight: spacing(1) }}
  />
);

/** A door, for signing out and leaving. */
export const LogoutIcon = () => (
  <View style={{ marginRight: spacing(1) }}>
    <PathIcon
      path="M17 7L15.59 8.41L18.17 11H8V13H18.17L15.59 15.58L17 17L22 12M4 5H12V3H4C2.9 3 2 3.9 2 5V19C2 20.1 2.9 21 4 21H12V19H4V5Z"
      size={40}
      margin={6}
      color={colors.red2}
    />
  </View>
);
