import { View } from 'react-native';
import { CARD_INSET, ItemWrapper } from '@/modules/Posts/ItemWrapper';
import { loadingText } from '@/shared/components/spinners';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { withAlpha } from '@/shared/theme/withAlpha';

/** Takes the space of the first posts while they load, so that nothing jumps when they arrive. */
export const PostPlaceholders = () => (
  <View accessible role="progressbar" aria-label={loadingText()}>
    <Placeholder />
    <Placeholder />
    <Placeholder />
  </View>
);

const Placeholder = () => (
  <ItemWrapper>
    <Author>
      <Picture />
      <Lines>
        <Line style={{ width: '45%' }} />
        <Line style={{ width: '25%' }} />
      </Lines>
    </Author>
    <Body>
      <Line style={{ width: '90%' }} />
      <Line style={{ width: '60%' }} />
    </Body>
    <Media />
  </ItemWrapper>
);

const PICTURE_SIZE = spacing(5.5);
const Shape = styled(View)((theme) => ({ backgroundColor: withAlpha(theme.textFaint, 60) }));
const Author = styled(View)({
  flexDirection: 'row',
  alignItems: 'center',
  gap: spacing(1.25),
  paddingHorizontal: CARD_INSET,
  paddingVertical: spacing(1.25),
});
const Picture = styled(Shape)({ width: PICTURE_SIZE, height: PICTURE_SIZE, borderRadius: PICTURE_SIZE / 2 });
const Lines = styled(View)({ flex: 1, gap: spacing(1) });
const Line = styled(Shape)({ height: spacing(1.25), borderRadius: spacing(0.5) });
const Body = styled(View)({ gap: spacing(1), paddingHorizontal: CARD_INSET, paddingBottom: spacing(1.5) });
const Media = styled(Shape)({ height: spacing(28) });
