import { Image, type ImageProps } from 'expo-image';
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { fitText } from '@/platform/fitText';
import { BackButton } from '@/shared/navigation/BackButton';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Header as HeaderText } from './layout';

export const HeaderWrapper = styled(View)((theme) => ({
  minHeight: 100,
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'center',
  backgroundColor: theme.background,
}));

interface HeaderProps {
  children?: ReactNode;
  /** Without one there is no way back. */
  onBack?: () => void;
  style?: StyleProp<ViewStyle>;
}

export function Header({ children, onBack, style }: HeaderProps) {
  return (
    <HeaderWrapper style={style}>
      {onBack && (
        <Back>
          <BackButton onPress={onBack} />
        </Back>
      )}
      {children}
    </HeaderWrapper>
  );
}

const Back = styled(View)({ position: 'absolute', left: 0, zIndex: 1 });

const tachs = {
  1: require('../../../assets/tach/1.svg'),
  2: require('../../../assets/tach/2.svg'),
  3: require('../../../assets/tach/3.svg'),
  4: require('../../../assets/tach/4.svg'),
  5: require('../../../assets/tach/5.svg'),
  full: require('../../../assets/tach/full.svg'),
};

interface TachProps extends Omit<ImageProps, 'source'> {
  progress: keyof typeof tachs;
  width?: number;
  height?: number;
}

/** How far the rider has come, as revs. */
export function Tach({ progress, width = 58, height = 100, style, ...image }: TachProps) {
  return (
    <Image source={tachs[progress]} contentFit="contain" style={[{ width, height }, style]} {...image} />
  );
}

export function TachHeader({ progress, onBack }: Pick<TachProps, 'progress'> & Pick<HeaderProps, 'onBack'>) {
  return (
    <Header onBack={onBack}>
      {/* The dial fills the header: above and below it the drawing is empty. */}
      <Tach progress={progress} width={120} contentFit="cover" />
    </Header>
  );
}

export function TextHeader({ text, onBack }: { text: string } & Pick<HeaderProps, 'onBack'>) {
  return (
    <Header onBack={onBack} style={{ justifyContent: 'flex-end', paddingLeft: spacing(7) }}>
      <Text role="heading" {...fitText}>
        {text}
      </Text>
    </Header>
  );
}

const Text = styled(HeaderText)((theme) => ({
  flexShrink: 1,
  marginRight: spacing(2),
  // Capitals stand high in their line.
  paddingTop: spacing(1),
  color: theme.textLowContrast,
  textTransform: 'uppercase',
}));
