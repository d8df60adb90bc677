import { cleanError } from '@/core/cleanError';
import { crashReports } from '@/platform/crashReports';
import { deployment } from '@/platform/deployment';
import { createListeners } from '@/platform/listeners';
import { remoteConfig } from '@/platform/remoteConfig';
import { buildSettings } from './buildSettings';
import { type AppConfig, defaults } from './defaults';

type ConfigValue = boolean | number | string;
type Texts = Readonly<Record<string, string>>;
type Values = Readonly<Record<string, ConfigValue>>;

/**
 * The application's tunable values, from weakest to strongest: the built-in defaults, what the build sets, what the
 * remote configuration says, and the layer that is being tried out.
 */
class ConfigService {
  /**
   * What the defaults and the build say. For everything that stays the same as long as the application runs, such as the
   * server's address, and so for all that a module reads when it is loaded: on phones that may happen late, and a remote
   * value that somebody forgot would send riders' passwords to another server.
   */
  readonly buildConfig: AppConfig;
  private remoteConfig: Values = {};
  /** True after the first activation. */
  private configReady = false;
  /**
   * The name of an experiment, a letter: while layer "B" is active, the remote key "B_POSTS_PER_PAGE" overrides
   * `POSTS_PER_PAGE`.
   */
  private activeLayer: string | null = null;
  private readonly observers = createListeners();

  constructor(texts: Texts) {
    this.buildConfig = { ...defaults, ...readAll(texts) };
    void this.start(texts);
  }

  /** Synchronous, and therefore without remote values until the first activation. */
  unsafeConfig(): AppConfig {
    return { ...this.buildConfig, ...this.remoteConfig, ...this.remoteToActiveLayer() };
  }

  /** With the remote values that are stored on this device; does not wait for newer ones. */
  async getResolvedConfig(): Promise<AppConfig> {
    if (!this.configReady) await this.updateConfig();
    return this.unsafeConfig();
  }

  /** With newly fetched remote values, if they can be fetched. */
  async forceFreshConfig(): Promise<AppConfig> {
    await this.fetchRemote(0);
    return this.unsafeConfig();
  }

  /** Activates the values that were fetched last, and notifies the observers. */
  async updateConfig(): Promise<void> {
    await remoteConfig.activate();
    this.remoteConfig = { ...this.remoteConfig, ...readAll(remoteConfig.getAll()) };
    this.configReady = true;
    this.observers.notify();
  }

  /** Calls the observer after each activation. Returns the unsubscribe function. */
  readonly subscribe = this.observers.subscribe;

  setActiveLayer(name: string): Promise<AppConfig> {
    this.activeLayer = name;
    return this.forceFreshConfig();
  }

  clearActiveLayer(): Promise<AppConfig> {
    this.activeLayer = null;
    return this.forceFreshConfig();
  }

  private async start(texts: Texts): Promise<void> {
    const values: Partial<Values> = this.buildConfig;
    const textValues = Object.entries(texts).filter(([key]) => typeof values[key] === 'string');
    await this.fetchRemote(this.buildConfig.REMOTE_CONFIG_EXPIRATION_S, Object.fromEntries(textValues));
  }

  private async fetchRemote(expirySeconds: number, remoteDefaults?: Texts): Promise<void> {
    try {
      if (remoteDefaults) remoteConfig.setDefaults(remoteDefaults);
      await remoteConfig.fetch(expirySeconds);
      await this.updateConfig();
    } catch (error) {
      // The application keeps the values that it has. Later crash reports contain the reason.
      crashReports.setContext('remote_config', { error: cleanError(error).message });
    }
  }

  private remoteToActiveLayer(): Values {
    if (this.activeLayer === null) return {};
    const prefix = `${this.activeLayer}_`;
    return Object.fromEntries(
      Object.entries(this.remoteConfig)
        .filter(([key]) => key.startsWith(prefix))
        .map(([key, value]) => [key.slice(prefix.length), value]),
    );
  }
}

/** Builds and the remote configuration contain only strings: "true" becomes true, and a decimal number a number. */
export function castType(text: string): ConfigValue {
  if (text === 'true') return true;
  if (text === 'false') return false;
  return /^[+-]?\d*\.?\d+(e[+-]?\d+)?$/i.test(text) ? Number(text) : text;
}

/** Leaves out texts with which the screens of every rider would break at once: typing errors, mostly. */
const readAll = (texts: Texts): Values =>
  Object.fromEntries(
    Object.entries(texts).flatMap(([key, text]) => {
      const value = readValue(key, text);
      return value === undefined ? [] : [[key, value]];
    }),
  );

/** Reads a text as the type that its key has. */
function readValue(key: string, text: string): ConfigValue | undefined {
  const value = castType(text);
  switch (typeof typicalValue(key)) {
    case 'boolean':
      return Boolean(castType(text.toLowerCase()));
    case 'number':
      return readNumber(key, Number(value));
    case 'string':
      // Digits stay a text, such as an id or a version.
      return typeof value === 'boolean' ? undefined : text;
    default:
      return value;
  }
}

const readNumber = (key: string, value: number): number | undefined =>
  Number.isFinite(value) && (value !== 0 || !NEVER_ZERO.includes(key.replace(LAYER, ''))) ? value : undefined;

/** Sizes, and the pause of something that repeats: here 0 means the default. */
const NEVER_ZERO: readonly string[] = [
  'IMAGE_CROPPER_MAX_DIMENSION',
  'POST_IMAGE_CROPPER_WIDTH',
  'POST_IMAGE_CROPPER_HEIGHT',
  'PORTRAIT_VIDEO_HEIGHT_SCREEN_RATIO',
  'LANDSCAPE_VIDEO_HEIGHT_SCREEN_RATIO',
  'DEFAULT_COORDINATE_BATCH_SIZE',
  'MONITOR_FLUSH_INTERVAL',
] satisfies (keyof AppConfig)[];

const typicalValue = (key: string): ConfigValue | undefined =>
  typicalValues[key] ?? typicalValues[key.replace(LAYER, '')];

const typicalValues: Partial<Values> = { ...defaults, EVENT_SHARING_ENABLED: false };

const LAYER = /^[A-Z]_/;

export const configService = new ConfigService({ ...buildSettings, ...deployment.settings });
