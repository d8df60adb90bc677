import { type ReactNode, useState } from 'react';
import type { TextStyle } from 'react-native';
import { useClampedText } from '@/platform/clampedText';
import { Text } from '@/platform/texts';
import { styled } from '@/shared/theme/styled';

interface ViewMoreTextProps {
  children: ReactNode;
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
  const { children, textStyle, renderViewMore, renderViewLess } = props;
  const [limit] = useState(props.numberOfLines);
  const [isOpen, setIsOpen] = useState(false);
  const { isCut, clamp } = useClampedText(limit, textStyle.lineHeight, isOpen);
  return (
    <>
      <Whole {...clamp} style={textStyle}>
        {children}
      </Whole>
      {isCut && (isOpen ? renderViewLess(() => setIsOpen(false)) : renderViewMore(() => setIsOpen(true)))}
    </>
  );
}

// The dots where it is cut are its own.
const Whole = styled(Text)((theme) => ({ color: theme.textDefault }));
