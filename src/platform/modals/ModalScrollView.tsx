import { useRef } from 'react';
import { ScrollView, type ScrollViewProps, TextInput, View } from 'react-native';

/** Room for an error message below the focused input. */
const ROOM = 32;

/**
 * Scrolls what doesn't fit into a modal. The modal itself stays above the keyboard, so no room is left for that here:
 * the focused input is only kept in sight while the modal gets smaller or the input grows.
 */
export function ModalScrollView({ children, ...view }: ScrollViewProps) {
  const scroller = useRef<ScrollView>(null);
  const content = useRef<View>(null);
  const height = useRef(0);

  function showInput() {
    if (!content.current || !height.current) return;
    TextInput.State.currentlyFocusedInput()?.measureLayout(content.current, (_left, top, _width, length) => {
      const hidden = top + length + ROOM - height.current;
      if (hidden > 0) scroller.current?.scrollTo({ y: hidden, animated: false });
    });
  }

  return (
    <ScrollView
      ref={scroller}
      onLayout={({ nativeEvent }) => {
        height.current = nativeEvent.layout.height;
        showInput();
      }}
      onContentSizeChange={showInput}
      {...view}
    >
      <View ref={content} collapsable={false}>
        {children}
      </View>
    </ScrollView>
  );
}
