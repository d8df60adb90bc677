import type * as OtherTabs from './otherTabs';

export const onStoredElsewhere: typeof OtherTabs.onStoredElsewhere = (name, listener) => {
  const receive = ({ key, newValue }: StorageEvent) => {
    if (key === name && newValue !== null) listener();
  };
  window.addEventListener('storage', receive);
  return () => window.removeEventListener('storage', receive);
};

export const reloadTab: typeof OtherTabs.reloadTab = () => window.location.reload();

export const takeOver: typeof OtherTabs.takeOver = async (task, onLost) => {
  // Pages that came over an open connection have no locks, nor positions.
  if (!navigator.locks) return;
  await new Promise<void>((done) => {
    const forEver = () => {
      done();
      return new Promise<void>(() => {});
    };
    navigator.locks.request(task, { steal: true }, forEver).catch(onLost);
  });
};
