/*
 * Draws one product with its picture, name and description, and for the owner puts edit and delete
 * buttons under the row. Whether onEdit is given stands for ownership throughout: it decides which
 * photos are visible and whether the row can be swiped. Both buttons report the product's clientId
 * to the list, which does the work.
 */
import { memo } from 'react';
import { View } from 'react-native';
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
  /**
   * Required even for visitors, whose rows return before it is used.
   */
  onDelete: (productId: string) => void;
}

/**
 * The row opens by the width of both options, 2 * 88 = 176. Another option would need a higher
 * factor there.
 */
const OPTION_WIDTH = 88;

/** A row for a piece of gear, a wish or a modification. */
export const ProductRow = memo(({ product, onEdit, onDelete }: ProductRowProps) => {
  const { clientId, name, description } = product;
  const content = (
    <Row>
      <ProductPicture photos={getVisiblePhotos(product, onEdit !== undefined)} />
      <Texts>
        {/* Visitors can't open the row to read the rest. */}
        <Label numberOfLines={2} mb={spacing(0.5)}>
          {name}
        </Label>
        <TextBlockWithShowMore text={description} numberOfLines={2} />
      </Texts>
    </Row>
  );
  // The content is built above so that both kinds of row look alike; without onEdit it is returned
  // bare, with nothing to swipe.
  if (!onEdit) return content;
  return (
    <SwipeRow
      width={2 * OPTION_WIDTH}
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
  paddingVertical: spacing(1),
  paddingHorizontal: spacing(2),
  backgroundColor: theme.deepBackground,
}));
/**
 * Takes the width that the picture leaves, so that long texts wrap inside the row.
 */
const Texts = styled(View)({ flex: 1 });
