import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { I18n } from '@/localization';
import { useClampedText } from '@/platform/clampedText';
import { blockDoubleTap } from '@/platform/doubleTapGuard';
import { Touchable } from '@/shared/components/Touchable';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { withAlpha } from '@/shared/theme/withAlpha';
import { Body } from '@/shared/typography';

interface ShowMoreTextProps {
  children: ReactNode;
  /** 2 by default. */
  numberOfLines?: number;
  containerStyle?: StyleProp<ViewStyle>;
  /** The colour behind the text; the page's by default. */
  backgroundColor?: string;
}

/** Shows a few lines of text, which fade out at the end. Pressing that end shows the full text from then on. */
export function ShowMoreText({
  children,
  numberOfLines = 2,
  containerStyle,
  backgroundColor,
}: ShowMoreTextProps) {
  const { deepBackground } = useTheme();
  const color = backgroundColor ?? deepBackground;
  const [isOpen, setIsOpen] = useState(false);
  const { isCut, clamp } = useClampedText(numberOfLines, LINE_HEIGHT, isOpen);
  const open = () => {
    blockDoubleTap();
    setIsOpen(true);
  };
  return (
    <Container style={containerStyle}>
      <Body {...clamp} mb={0}>
        {children}
      </Body>
      {isCut && !isOpen && (
        <ShowMoreWrap style={{ backgroundColor: color }}>
          <Fade colors={[withAlpha(color, 0), color]} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} />
          <Touchable accessibilityRole="button" onPress={open}>
            <ShowText>{I18n.t('client.components.showMorev2.readMore')}</ShowText>
          </Touchable>
        </ShowMoreWrap>
      )}
    </Container>
  );
}

/** The line height of `Body`. */
const LINE_HEIGHT = 18;

const Container = styled(View)({ flexShrink: 1, overflow: 'hidden' });
const ShowMoreWrap = styled(View)({ position: 'absolute', right: 0, bottom: 0 });
const Fade = styled(LinearGradient)({ position: 'absolute', top: 0, bottom: 0, right: '100%', width: 20 });
const ShowText = styled(Body)((theme) => ({ color: theme.textLowContrast, marginBottom: 0 }));
