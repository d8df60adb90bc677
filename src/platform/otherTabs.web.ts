import type * as OtherTabs from './otherTabs';

export const onStoredElsewhere: typeof OtherTabs.onStoredElsewhere = (name, listener) => {
  const receive = ({ key, newValue }: StorageEvent) => {
    if (key === name && newValue !== null) listener();
  };
  window.addEventListener('storage', receive);
  return () => window.removeEventListener('storage', receive);
};

export const reloadTab: typeof OtherTabs.reloadTab = () => window.location.reload();

/** Who is to be told when a task is lost. */
const owners = new Map<string, () => void>();

export const takeOver: typeof OtherTabs.takeOver = async (task, onLost) => {
  // Pages that came over an open connection have no locks, nor positions.
  if (!navigator.locks) return;
  owners.set(task, onLost);
  await new Promise<void>((done) => {
    const forEver = () => {
      done();
      return new Promise<void>(() => {});
    };
    navigator.locks.request(task, { steal: true }, forEver).catch(() => {
      // This tab may also have taken it from itself.
      if (owners.get(task) === onLost) onLost();
    });
  });
};
