import { View } from 'react-native';
import { fitText } from '@/platform/fitText';
import { Picture, type PictureProps } from '@/platform/Picture';
import { BackButton } from '@/shared/navigation/BackButton';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Header } from './layout';

const tachs = {
  1: require('../../../assets/tach/1.svg'),
  2: require('../../../assets/tach/2.svg'),
  3: require('../../../assets/tach/3.svg'),
  4: require('../../../assets/tach/4.svg'),
  5: require('../../../assets/tach/5.svg'),
  full: require('../../../assets/tach/full.svg'),
};

interface TachProps extends Omit<PictureProps, 'source'> {
  progress: keyof typeof tachs;
  width?: number;
  height?: number;
}

/** Shows the rider's progress as a tachometer. */
export function Tach({ progress, width = 58, height = 100, style, ...picture }: TachProps) {
  return (
    <Picture source={tachs[progress]} contentFit="contain" style={[{ width, height }, style]} {...picture} />
  );
}

export const TachHeader = ({ progress }: Pick<TachProps, 'progress'>) => (
  <HeaderWrapper>
    {/* The dial fills the header, because the picture has empty space above and below it. */}
    <Tach progress={progress} width={120} contentFit="cover" />
  </HeaderWrapper>
);

/** A back arrow on the left, and a large title on the right that shrinks to fit. */
export const TextHeader = ({ text, onBack }: { text: string; onBack: () => void }) => (
  <HeaderWrapper style={{ paddingHorizontal: spacing(2) }}>
    <BackButton onPress={onBack} />
    <RightEnd>
      <HeaderText role="heading" {...fitText}>
        {text}
      </HeaderText>
    </RightEnd>
  </HeaderWrapper>
);

const HeaderWrapper = styled(View)((theme) => ({
  minHeight: 100,
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'center',
  backgroundColor: theme.background,
}));
const RightEnd = styled(View)({ flex: 1, alignItems: 'flex-end' });
const HeaderText = styled(Header)({ color: colors.gray5, textTransform: 'uppercase' });
