import {
  createContext,
  type ReactNode,
  useContext,
  useEffect,
  useLayoutEffect,
  useReducer,
  useState,
} from 'react';
import { StyleSheet, View } from 'react-native';
import { KeyboardContext, KeyboardProvider, useKeyboardContext } from 'react-native-keyboard-controller';

type Keyboard = ReturnType<typeof useKeyboardContext>;

interface Watch {
  /** Undefined until the provider is loaded. */
  readonly keyboard?: Keyboard;
  readonly begin: () => void;
}

const WatchContext = createContext<Watch | undefined>(undefined);

/** After this time the first screen is there. */
const AHEAD_MS = 2_000;

/**
 * Provides the keyboard's state to the views that leave room for it. The keyboard package brings a large
 * animation library, so it starts with the first such view or after a delay. It is rendered beside the
 * children, not around them, so that they don't remount when it starts. Render this only once: two providers
 * would disturb each other.
 */
export function LazyKeyboardProvider({ children }: { children: ReactNode }) {
  const [isOn, begin] = useReducer(() => true, false);
  const [keyboard, tell] = useState<Keyboard>();
  useEffect(() => {
    const timer = setTimeout(begin, AHEAD_MS);
    return () => clearTimeout(timer);
  }, []);
  return (
    <WatchContext value={{ keyboard, begin }}>
      {isOn && (
        <View pointerEvents="none" style={StyleSheet.absoluteFill}>
          <KeyboardProvider>
            <Teller tell={tell} />
          </KeyboardProvider>
        </View>
      )}
      {children}
    </WatchContext>
  );
}

function Teller({ tell }: { tell: (keyboard: Keyboard) => void }) {
  const keyboard = useKeyboardContext();
  useLayoutEffect(() => tell(keyboard), [keyboard, tell]);
  return null;
}

/**
 * Wraps the package's views. The first of them is rendered a moment later than the rest of its screen, but
 * before the first paint.
 */
export function WithKeyboard({ children }: { children: ReactNode }) {
  const watch = useContext(WatchContext);
  useLayoutEffect(() => watch?.begin(), [watch]);
  if (!watch) return children;
  return watch.keyboard && <KeyboardContext value={watch.keyboard}>{children}</KeyboardContext>;
}
