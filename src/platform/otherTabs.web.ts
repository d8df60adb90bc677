import type * as OtherTabs from './otherTabs';

export const onStoredByOtherTab: typeof OtherTabs.onStoredByOtherTab = (name, listener) => {
  const receive = ({ key, newValue }: StorageEvent) => {
    if (key === name && newValue !== null) listener();
  };
  window.addEventListener('storage', receive);
  return () => window.removeEventListener('storage', receive);
};

export const reloadTab: typeof OtherTabs.reloadTab = () => window.location.reload();

/** The `onLost` callbacks by task. */
const owners = new Map<string, () => void>();

export const takeOver: typeof OtherTabs.takeOver = async (task, onLost) => {
  // Web Locks need HTTPS. So does geolocation, without which no ride is recorded.
  if (!navigator.locks) return;
  owners.set(task, onLost);
  await new Promise<void>((resolve) => {
    const holdForever = () => {
      resolve();
      return new Promise<void>(() => {});
    };
    navigator.locks.request(task, { steal: true }, holdForever).catch(() => {
      // Ignores the case that this tab took the lock from itself.
      if (owners.get(task) === onLost) onLost();
    });
  });
};
