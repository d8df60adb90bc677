// Runs a phone's bundle in Node until its first text is rendered, and reports how much of the code had run by then.
// It needs a process of its own because the bundle changes globals. Of the native side it mocks only what the start
// waits for.
import { readFileSync } from 'node:fs';
import { runInThisContext } from 'node:vm';

export interface PhoneStart {
  readonly modules: number;
  /** The length of these modules' source, in characters. */
  readonly source: number;
  /** The first text that was rendered, to tell the first screen from an error message. */
  readonly text: string;
}

const [file = '', awaitedText] = process.argv.slice(2);

/** The session of a rider who stayed signed in. */
const storage: Readonly<Record<string, object>> = {
  auth: { expiresAt: Date.now() + 3_600_000, user: { profile: 'rider' }, isAuthenticated: true },
  myProfile: { _id: 'rider', username: 'Rider', following: [], viewedTutorial: true },
};

type Callback = (error: null, result?: unknown) => void;
type Factory = (...args: readonly unknown[]) => unknown;

const screen = { width: 412, height: 839, scale: 2, fontScale: 1 };
const constants = (values: object) => ({ getConstants: () => values });
const nativeModules: Readonly<Record<string, object | null>> = {
  DeviceInfo: constants({ Dimensions: { window: screen, screen } }),
  ExpoLocalization: { getLocales: () => [{ languageTag: 'en-US', languageCode: 'en' }] },
  ExpoSecureStore: { getValueWithKeyAsync: async () => (awaitedText ? 'token' : null) },
  ExponentConstants: { manifest: '{}' },
  NativeMicrotasksCxx: { queueMicrotask },
  NativeRNFBTurboApp: constants({
    NATIVE_FIREBASE_APPS: [{ appConfig: { name: '[DEFAULT]' }, options: {} }],
  }),
  PlatformConstants: constants({ reactNativeVersion: {} }),
  PlatformLocalStorage: {
    multiGet: (keys: readonly string[], done: Callback) =>
      done(
        null,
        keys.map((key) => [key, awaitedText && storage[key] ? JSON.stringify(storage[key]) : null]),
      ),
  },
  // Modules that Expo looks for and Brumo doesn't have.
  EXDevLauncher: null,
  ExpoGo: null,
  ExpoObserve: null,
  ExpoUpdates: null,
};

/** A mock that has every property: functions that do nothing, and can be classes. */
const mockNative = (base: object = constants({})): object =>
  new Proxy(base, {
    get(target, key) {
      if (typeof key === 'symbol' || key === 'then' || key in target) return Reflect.get(target, key);
      function native() {}
      native.prototype = mockNative();
      return native;
    },
  });
const findModule = (name: string) => (nativeModules[name] === null ? null : mockNative(nativeModules[name]));
const allModules = new Proxy({}, { get: (_, name) => findModule(String(name)) });

class Emitter {
  addListener = () => ({ remove() {} });
}

const start = { modules: 0, source: 0, text: '' };
let sendEvent: (instance: unknown, event: string, details: object) => void;
const renderer = {
  registerEventHandler(handler: typeof sendEvent) {
    sendEvent = handler;
  },
  createNode(_tag: number, view: string, _root: number, props: { text?: string }, instance: unknown) {
    if (view === 'RCTRawText' && (!awaitedText || props.text === awaitedText))
      start.text ||= props.text ?? '';
    const frame = { x: 0, y: 0, ...screen };
    const insets = { top: 0, right: 0, bottom: 0, left: 0 };
    if (view === 'RNCSafeAreaProvider')
      setTimeout(() => sendEvent(instance, 'topInsetsChange', { insets, frame }));
    return {};
  },
  completeRoot() {
    if (start.text) process.send?.(start, () => process.exit());
  },
};

const callableModules: Record<string, () => { runApplication(name: string, parameters: object): void }> = {};
let define: (factory: Factory, ...rest: readonly unknown[]) => void;
Object.defineProperty(globalThis, '__d', {
  get: () => define,
  set(original: typeof define) {
    define = (factory, ...rest) => {
      const counted: Factory = (...args) => {
        start.modules += 1;
        start.source += factory.toString().length;
        return factory(...args);
      };
      original(counted, ...rest);
    };
  },
});
Object.assign(globalThis, {
  window: globalThis,
  RN$Bridgeless: true,
  RN$registerCallableModule: (name: string, make: (typeof callableModules)[string]) => {
    callableModules[name] = make;
  },
  nativeLoggingHook() {},
  nativeModuleProxy: allModules,
  __turboModuleProxy: findModule,
  nativeFabricUIManager: mockNative(renderer),
  expo: {
    modules: allModules,
    getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
    EventEmitter: Emitter,
    SharedObject: Emitter,
    SharedRef: Emitter,
    NativeModule: Emitter,
  },
});
// Phones only log these, and the mocks cause some.
process.on('unhandledRejection', () => {});
runInThisContext(readFileSync(file, 'utf8'));
callableModules.AppRegistry?.().runApplication('main', { rootTag: 1 });
setTimeout(() => process.exit(1), 20_000);
