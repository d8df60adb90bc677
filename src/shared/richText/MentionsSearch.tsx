import type { ReactNode, Ref } from 'react';
import type { MentionRef } from '@/model/mentions';

export interface MentionsSearchHandle {
  /** Puts "@" where the cursor is. */
  atPress(): void;
}

export interface MentionsSearchProps {
  ref?: Ref<MentionsSearchHandle>;
  /** With mention tokens; the caller keeps it. */
  value: string;
  onChangeRichText: (richText: string) => void;
  onChangeText: (text: string) => void;
  onChangeMentions: (mentions: readonly MentionRef[]) => void;
  placeholder?: string;
  accessibilityLabel?: string;
  autofocus?: boolean;
  /** Told whether riders and clubs are being suggested. */
  onModifyingSearch?: (isSearching: boolean) => void;
  searchBoxPosition?: 'top' | 'bottom';
}

/** The text input in which riders and clubs can be mentioned. */
export function MentionsSearch(_props: MentionsSearchProps): ReactNode {
  return null;
}
