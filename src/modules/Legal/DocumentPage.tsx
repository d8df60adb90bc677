/*
 * Lays out a legal document on a scrolling page, joining the texts that the document passes to its
 * render prop with the caller's date label.
 */
import { ThemedBackground, ThemedScrollView } from '@/shared/components/themedContainers';
import { spacing } from '@/shared/theme/sizes';
import { AgreementsComponent } from './AgreementsComponent';
import type { documentComponent } from './documentComponent';

interface Props {
  document: ReturnType<typeof documentComponent>;
  /** The label before the date, in the rider's language. */
  strings: string;
}

/**
 * The capital in Document matters: JSX takes lowercase tags for built-in elements. Title and
 * notice are both strings, so the compiler would not notice a swap.
 */
export const DocumentPage = ({ document: Document, strings }: Props) => (
  <ThemedBackground>
    <ThemedScrollView contentContainerStyle={{ padding: spacing(2), paddingBottom: spacing(6) }}>
      <Document
        render={(title, notice, sections, updatedAt) => (
          <AgreementsComponent {...{ title, notice, sections, updatedAt, strings }} />
        )}
      />
    </ThemedScrollView>
  </ThemedBackground>
);
