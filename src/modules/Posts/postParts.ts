/*
 * Styled building blocks for the rows in which comments are shown and written, with the shared
 * components as their base and the theme's spacing for most distances.
 */
import { UserAvatar } from '@/shared/components/avatars';
import { Column, Row } from '@/shared/components/layout';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';

export const PostItemUserAvatar = styled(UserAvatar)({ margin: 3 });

/**
 * The background comes from the theme on each evaluation; without `highlighted` the row looks like
 * the card.
 */
export const CommentRow = styled(Row)<{ highlighted?: boolean }>((theme, { highlighted }) => ({
  paddingHorizontal: spacing(2),
  paddingVertical: spacing(2),
  backgroundColor: highlighted ? theme.rowHighlighted : theme.cardBackground,
}));
export const CommentColumn = styled(Column)({ paddingLeft: spacing(1) });

/** Holds the button beside the field in which a comment is written. */
export const InputButtonColumn = styled(Column)({
  alignItems: 'flex-end',
  marginBottom: 0,
  marginLeft: -spacing(2),
  marginRight: spacing(1),
});
