import { type ReactNode, useState } from 'react';
import type { TextStyle } from 'react-native';
import { useClampedText } from '@/platform/clampedText';
import { Text } from '@/platform/texts';
import { styled } from '@/shared/theme/styled';

interface ViewMoreTextProps {
  /** The whole text when it is open, else its beginning will do. */
  children: (isOpen: boolean) => ReactNode;
  /** Whether there is more than the beginning, however few lines that takes. */
  hasMore?: boolean;
  /** A text with a name stays open when its row or its screen was gone meanwhile: whoever reads in it finds the place. */
  name?: string;
  /** 0 shows the whole text. A later change is not taken up. */
  numberOfLines?: number;
  /** The line height tells how high so many lines are. */
  textStyle: TextStyle & { lineHeight: number };
  /** Draw what opens the text and what closes it again. */
  renderViewMore: (open: () => void) => ReactNode;
  renderViewLess: (close: () => void) => ReactNode;
}

/** Cuts a text after some lines and lets the rider open and close it. */
export function ViewMoreText(props: ViewMoreTextProps) {
  const { children, hasMore = false, name = '', textStyle, renderViewMore, renderViewLess } = props;
  const [limit] = useState(props.numberOfLines);
  const [isOpen, setIsOpen] = useState(() => openTexts.has(name));
  const { isCut, clamp } = useClampedText(limit, textStyle.lineHeight, isOpen);
  const open = () => {
    if (name) openTexts.add(name);
    setIsOpen(true);
  };
  const close = () => {
    openTexts.delete(name);
    setIsOpen(false);
  };
  return (
    <>
      <Whole {...clamp} style={textStyle}>
        {children(isOpen)}
      </Whole>
      {(isCut || hasMore) && (isOpen ? renderViewLess(close) : renderViewMore(open))}
    </>
  );
}

const openTexts = new Set<string>();

// The dots where it is cut are its own.
const Whole = styled(Text)((theme) => ({ color: theme.textDefault }));
