/*
 * Shows an undo icon and one line of text in the layout of a notification row, with the text in
 * the same `NotificationColumn`. It handles no press itself, so the undoing has to be started by
 * what renders it.
 */
import { IconNames } from '@/model/drawings';
import { RowTransparent } from '@/shared/components/layout';
import { Icon } from '@/shared/icons/Icon';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Label } from '@/shared/typography';
import { NotificationColumn } from './NotificationColumn';

/** Replaces a deleted row while the deletion can be undone. */
export const UndoRow = ({ strings }: { strings: string }) => (
  <Line>
    <Icon name={IconNames.Undo} size={36} />
    <NotificationColumn>
      <Label mb={0}>{strings}</Label>
    </NotificationColumn>
  </Line>
);

const Line = styled(RowTransparent)({ flex: 1, alignItems: 'center', paddingLeft: spacing(2) });
