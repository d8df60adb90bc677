import { Column } from '@/shared/components/layout';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';

/** The texts of a row, beside its picture. */
export const NotificationColumn = styled(Column)({ flex: 1, marginLeft: spacing(1) });
