import { memo } from 'react';
import { View, type ViewStyle } from 'react-native';
import { I18n } from '@/localization';
import type { Gear, Mod } from '@/model/records';
import { SwipeRow } from '@/shared/components/SwipeRow';
import { Option, UnderRow } from '@/shared/components/swipeRowParts';
import { PencilIcon, TrashIcon } from '@/shared/icons/fixedIcons';
import { TextBlockWithShowMore } from '@/shared/richText/TextBlockWithShowMore';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Label } from '@/shared/typography';
import { withName } from '@/shared/utilities/names';
import { getVisiblePhotos } from '../photos';
import { ProductPicture } from './ProductPicture';

interface ProductRowProps {
  product: Gear | Mod;
  /** Absent in another rider's garage, where rows have no actions. */
  onEdit?: (productId: string) => void;
  onDelete: (productId: string) => void;
  /** Whether the row hints once that it can be swiped. */
  preview: boolean;
}

const OPTION_WIDTH = 88;

/** A row for a piece of gear, a wish or a modification. */
export const ProductRow = memo(({ product, onEdit, onDelete, preview }: ProductRowProps) => {
  const { clientId, name, description } = product;
  const content = (
    <Row>
      <ProductPicture photos={getVisiblePhotos(product, onEdit !== undefined)} label={name} />
      <Texts>
        <Label numberOfLines={1} mb={spacing(0.5)}>
          {name}
        </Label>
        <TextBlockWithShowMore text={description} numberOfLines={2} />
      </Texts>
    </Row>
  );
  if (!onEdit) return <View style={card}>{content}</View>;
  return (
    <SwipeRow
      style={card}
      width={2 * OPTION_WIDTH}
      preview={preview}
      actions={
        <UnderRow>
          <Option
            label={withName(I18n.t('client.profileV2.actions.edit'), name)}
            background={colors.blue2}
            width={OPTION_WIDTH}
            onPress={() => onEdit(clientId)}
          >
            <PencilIcon />
          </Option>
          <Option
            label={withName(I18n.t('client.profileV2.actions.delete'), name)}
            background={colors.red2}
            width={OPTION_WIDTH}
            onPress={() => onDelete(clientId)}
          >
            <TrashIcon />
          </Option>
        </UnderRow>
      }
    >
      {content}
    </SwipeRow>
  );
});

const Row = styled(View)((theme) => ({
  flexDirection: 'row',
  alignItems: 'center',
  gap: spacing(2),
  padding: spacing(1.5),
  backgroundColor: theme.background,
}));
const Texts = styled(View)({ flex: 1 });
const card: ViewStyle = {
  marginHorizontal: spacing(1),
  marginTop: spacing(1),
  borderRadius: spacing(1),
  overflow: 'hidden',
};
