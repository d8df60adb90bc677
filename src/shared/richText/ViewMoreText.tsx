import { type ReactNode, useState } from 'react';
import type { TextStyle } from 'react-native';
import { useClampedText } from '@/platform/clampedText';
import { blockDoubleTap } from '@/platform/doubleTapGuard';
import { Text } from '@/platform/texts';
import { styled } from '@/shared/theme/styled';

interface ViewMoreTextProps {
  /** Renders the text. While it is collapsed, the beginning is enough. */
  children: (isOpen: boolean) => ReactNode;
  /** Whether `children` render only the beginning while collapsed. The link is then shown even if that fits. */
  hasMore?: boolean;
  /**
   * Remembers by this name that the text is expanded, even if its row or screen unmounts, so that readers find their
   * place again.
   */
  name?: string;
  /** 0 shows the whole text. Only the initial value counts. */
  numberOfLines?: number;
  /** The line height is used to calculate the collapsed height. */
  textStyle: TextStyle & { lineHeight: number };
  /** Render the links that expand and collapse the text. */
  renderViewMore: (open: () => void) => ReactNode;
  renderViewLess: (close: () => void) => ReactNode;
}

/** Cuts a text after some lines and lets the rider expand and collapse it. */
export function ViewMoreText(props: ViewMoreTextProps) {
  const { children, hasMore = false, name = '', textStyle, renderViewMore, renderViewLess } = props;
  const [limit] = useState(props.numberOfLines);
  const [isOpen, setIsOpen] = useState(() => expandedTexts.has(name));
  const { isCut, clamp } = useClampedText(limit, textStyle.lineHeight, isOpen);
  const open = () => {
    blockDoubleTap();
    if (name) expandedTexts.add(name);
    setIsOpen(true);
  };
  const close = () => {
    blockDoubleTap();
    expandedTexts.delete(name);
    setIsOpen(false);
  };
  return (
    <>
      <ClampedText {...clamp} style={textStyle}>
        {children(isOpen)}
      </ClampedText>
      {(isCut || hasMore) && (isOpen ? renderViewLess(close) : renderViewMore(open))}
    </>
  );
}

const expandedTexts = new Set<string>();

// This element renders the ellipsis where the text is cut, so it needs the text's colour.
const ClampedText = styled(Text)((theme) => ({ color: theme.textDefault }));
