import type * as OtherTabs from './otherTabs';

export const onStoredElsewhere: typeof OtherTabs.onStoredElsewhere = (name, listener) => {
  const receive = ({ key, newValue }: StorageEvent) => {
    if (key === name && newValue !== null) listener();
  };
  window.addEventListener('storage', receive);
  return () => window.removeEventListener('storage', receive);
};

export const reloadTab: typeof OtherTabs.reloadTab = () => window.location.reload();
