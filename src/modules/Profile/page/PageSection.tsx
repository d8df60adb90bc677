import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Touchable } from '@/shared/components/Touchable';
import { Heading, PencilIcon, Section } from '@/shared/profile/profileParts';
import { styled } from '@/shared/theme/styled';

interface PageSectionProps {
  title: string;
  /** Set on the rider's own profile. A press anywhere in the section calls it. */
  onEdit?: () => void;
  children: ReactNode;
}

/** A section of a profile that its owner can edit. */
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
    <Section>
      {onEdit ? (
        <Touchable accessibilityRole="button" onPress={onEdit}>
          {content}
        </Touchable>
      ) : (
        content
      )}
    </Section>
  );
}

const Row = styled(View)({ flexDirection: 'row', alignItems: 'center', justifyContent: 'center' });
