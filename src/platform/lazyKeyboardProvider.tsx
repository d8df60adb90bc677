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
  /** Once the watch has begun. */
  readonly keyboard?: Keyboard;
  readonly begin: () => void;
}

const WatchContext = createContext<Watch | undefined>(undefined);

/** By then the first screen stands. */
const AHEAD_MS = 2_000;

/**
 * Follows the keyboard for the views below it that make room for it. The package that does so brings a large animation
 * library, which the first screen can do without: it runs from the first such view on, or after a while. It stands beside
 * the children and not around them, so that they stay as they are when it comes. Two of them would disturb each other.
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

/** For the package's views. The first ones are drawn a moment later than the rest of their screen, but seen with it. */
export function WithKeyboard({ children }: { children: ReactNode }) {
  const watch = useContext(WatchContext);
  useLayoutEffect(() => watch?.begin(), [watch]);
  if (!watch) return children;
  return watch.keyboard && <KeyboardContext value={watch.keyboard}>{children}</KeyboardContext>;
}
