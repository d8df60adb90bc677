/** Brings friends to Brumo. */
export const InviteScreen = () => null;
