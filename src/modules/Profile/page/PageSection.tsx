import type { ReactNode } from 'react';
import { View } from 'react-native';
import { ItemWrapper } from '@/modules/Posts/ItemWrapper';
import { Touchable } from '@/shared/components/Touchable';
import { Heading, PencilIcon } from '@/shared/profile/profileParts';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';

interface PageSectionProps {
  title: string;
  /** Set on the rider's own profile. A press anywhere in the section calls it. */
  onEdit?: () => void;
  children: ReactNode;
}

/** A section of a profile. */
export function PageSection({ title, onEdit, children }: PageSectionProps) {
  const content = (
    <>
      <Row>
        <Heading>{title}</Heading>
        {onEdit && <PencilIcon />}
      </Row>
      {children}
    </>
  );
  return (
    <ItemWrapper>
      {onEdit ? (
        <Touchable accessibilityRole="button" onPress={onEdit} style={inset}>
          {content}
        </Touchable>
      ) : (
        <View style={inset}>{content}</View>
      )}
    </ItemWrapper>
  );
}

const inset = { paddingHorizontal: spacing(1), paddingVertical: spacing(2), gap: spacing(1) };
/** The row has the same height with and without the pencil. */
const Row = styled(View)({
  minHeight: 32,
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'space-between',
});
