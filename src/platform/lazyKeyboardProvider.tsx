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

interface LazyKeyboard {
  /** Undefined until the provider is loaded. */
  readonly keyboard?: Keyboard;
  /** Loads the provider. */
  readonly load: () => void;
}

const LazyKeyboardContext = createContext<LazyKeyboard | undefined>(undefined);

/** After this time the first screen is visible, and preloading doesn't slow it down. */
const PRELOAD_DELAY_MS = 2_000;

/**
 * Provides the keyboard's state to the views that leave room for it. The keyboard package brings a large
 * animation library, so it starts with the first such view or after a delay. It is rendered beside the
 * children, not around them, so that they don't remount when it starts. Render this only once: two providers
 * would disturb each other.
 */
export function LazyKeyboardProvider({ children }: { children: ReactNode }) {
  const [isLoaded, load] = useReducer(() => true, false);
  const [keyboard, setKeyboard] = useState<Keyboard>();
  useEffect(() => {
    const timer = setTimeout(load, PRELOAD_DELAY_MS);
    return () => clearTimeout(timer);
  }, []);
  return (
    <LazyKeyboardContext value={{ keyboard, load }}>
      {isLoaded && (
        <View pointerEvents="none" style={StyleSheet.absoluteFill}>
          <KeyboardProvider>
            <KeyboardReader onChange={setKeyboard} />
          </KeyboardProvider>
        </View>
      )}
      {children}
    </LazyKeyboardContext>
  );
}

/** Passes the provider's state on to `LazyKeyboardProvider`. */
function KeyboardReader({ onChange }: { onChange: (keyboard: Keyboard) => void }) {
  const keyboard = useKeyboardContext();
  useLayoutEffect(() => onChange(keyboard), [keyboard, onChange]);
  return null;
}

/**
 * Wraps the package's views. The first of them is rendered a moment later than the rest of its screen, but
 * before the first paint.
 */
export function WithKeyboard({ children }: { children: ReactNode }) {
  const lazyKeyboard = useContext(LazyKeyboardContext);
  useLayoutEffect(() => lazyKeyboard?.load(), [lazyKeyboard]);
  if (!lazyKeyboard) return children;
  return lazyKeyboard.keyboard && <KeyboardContext value={lazyKeyboard.keyboard}>{children}</KeyboardContext>;
}
