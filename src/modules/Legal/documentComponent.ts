import type { ReactNode } from 'react';
import type { AgreementAdapter, AgreementSection } from './agreementDocument';

interface DocumentProps {
  render: (
    title: string,
    notice: string,
    sections: readonly AgreementSection[],
    updatedAt: string,
  ) => ReactNode;
}

/** Creates a component that passes the document to its `render` prop. */
export const documentComponent =
  (adapter: AgreementAdapter) =>
  ({ render }: DocumentProps): ReactNode => {
    const { title, notice, sections } = adapter.getCopy();
    return render(title, notice, sections, adapter.getUpdatedAt());
  };
