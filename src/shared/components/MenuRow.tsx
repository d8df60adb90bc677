import { Children, type ComponentProps, Fragment, isValidElement, type ReactNode } from 'react';
import { styled } from '@/shared/theme/styled';
import { Title4 } from '@/shared/typography';
import { LineWithLeftMargin } from './lines';
import { TertiaryNavItem } from './TertiaryNavItem';

interface MenuRowProps extends Omit<ComponentProps<typeof TertiaryNavItem>, 'children'> {
  title: string;
}

/** A row of a menu that lists what can be opened or done. */
export const MenuRow = ({ title, ...row }: MenuRowProps) => (
  <TertiaryNavItem {...row}>
    <Title textTransform="uppercase">{title}</Title>
  </TertiaryNavItem>
);

/** Long titles wrap beside the icon. */
const Title = styled(Title4)({ flex: 1 });

/** Separates its rows with lines. */
export const SeparatedRows = ({ children }: { children: ReactNode }) =>
  Children.toArray(children).map((row, index) => (
    <Fragment key={isValidElement(row) ? row.key : index}>
      {index > 0 && <LineWithLeftMargin />}
      {row}
    </Fragment>
  ));
