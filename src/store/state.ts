/**
 * The state of the whole store. Each slice adds its own part, beside its reducer:
 * `declare module '@/store/state' { interface RootState { readonly boot: BootState } }`.
 */
// biome-ignore lint/suspicious/noEmptyInterface: importing the slices here would make an import cycle with each of them.
export interface RootState {}
