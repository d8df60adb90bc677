import { type ReactNode, useState } from 'react';

interface AccordianProps {
  renderToggle: (toggle: { open: boolean; onPress: () => void }) => ReactNode;
  /** Also rendered while the section is closed, so that it keeps its state. It has to hide itself then. */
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
