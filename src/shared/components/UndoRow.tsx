import { IconNames } from '@/model/drawings';
import { Icon } from '@/shared/icons/Icon';
import { spacing } from '@/shared/theme/sizes';
import { Label } from '@/shared/typography';
import { RowTransparent } from './layout';
import { NotificationColumn } from './NotificationColumn';

/** What stays of a row that was swiped away, for as long as it can still come back. */
export const UndoRow = ({ strings }: { strings: string }) => (
  <RowTransparent flex={1} alignItems="center" justifyContent="center" style={{ paddingLeft: spacing(2) }}>
    <Icon name={IconNames.Undo} size={36} />
    <NotificationColumn style={{ justifyContent: 'center' }}>
      <Label mb={0}>{strings}</Label>
    </NotificationColumn>
  </RowTransparent>
);
