/*
 * Draws a pressable row with an uppercase label and a line below it, handing the remaining props
 * straight to TertiaryNavItem.
 */
import type { ComponentProps } from 'react';
import { LineWithLeftMargin } from '@/shared/components/lines';
import { TertiaryNavItem } from '@/shared/components/TertiaryNavItem';
import { Label } from '@/shared/typography';

/**
 * The children prop is left out because the row fills that place with its title.
 */
interface MenuRowProps extends Omit<ComponentProps<typeof TertiaryNavItem>, 'children'> {
  title: string;
}

/** Something that can be done with a club. */
export const MenuRow = ({ title, ...row }: MenuRowProps) => (
  <>
    <TertiaryNavItem {...row}>
      <Label mb={0} textTransform="uppercase">
        {title}
      </Label>
    </TertiaryNavItem>
    <LineWithLeftMargin />
  </>
);
