import { type ReactNode, useState } from 'react';

interface AccordianProps {
  renderToggle: (toggle: { open: boolean; onPress: () => void }) => ReactNode;
  /** Is drawn while the section is closed too, and hides itself then: what is chosen in it stays. */
  renderBody: (body: { open: boolean }) => ReactNode;
}

/** A section that the rider opens and closes. */
export function Accordian({ renderToggle, renderBody }: AccordianProps) {
  const [open, setOpen] = useState(false);
  return (
    <>
      {renderToggle({ open, onPress: () => setOpen(!open) })}
      {renderBody({ open })}
    </>
  );
}
