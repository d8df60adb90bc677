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
  private readonly nativeConfig: Values;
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
    this.nativeConfig = castAll(texts);
    void this.start(texts);
  }

  /** Synchronous, and therefore without remote values until the first activation. */
  unsafeConfig(): AppConfig {
    return { ...defaults, ...this.nativeConfig, ...this.remoteConfig, ...this.remoteToActiveLayer() };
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
    this.remoteConfig = { ...this.remoteConfig, ...readRemote(remoteConfig.getAll()) };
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
    const textValues = Object.entries(texts).filter(([key]) => typeof this.nativeConfig[key] === 'string');
    await this.fetchRemote(this.unsafeConfig().REMOTE_CONFIG_EXPIRATION_S, Object.fromEntries(textValues));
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

const castAll = (texts: Texts): Values =>
  Object.fromEntries(Object.entries(texts).map(([key, text]) => [key, castValue(key, text)]));

/** Digits stay a text where a text is expected, such as an id or a version. */
function castValue(key: string, text: string): ConfigValue {
  const value = castType(text);
  return typeof value === 'number' && typeof defaultOf(key) === 'string' ? text : value;
}

/**
 * Ignores remote values of another type than their default: a typing error would otherwise break the screens of every
 * rider at once.
 */
const readRemote = (texts: Texts): Values =>
  Object.fromEntries(
    Object.entries(castAll(texts)).filter(
      ([key, value]) => typeof value === typeof (defaultOf(key) ?? value),
    ),
  );

const defaultOf = (key: string): ConfigValue | undefined =>
  knownDefaults[key] ?? knownDefaults[key.replace(LAYER, '')];

const knownDefaults: Readonly<Partial<Record<string, ConfigValue>>> = defaults;

const LAYER = /^[A-Z]_/;

export const configService = new ConfigService({ ...buildSettings, ...deployment.settings });
