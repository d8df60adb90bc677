import type { Bike } from '@/model/records';

/** What a bike is, whatever its rider calls it: "1994 Drossel R 850". */
export const bikeName = ({ year, make, model }: Bike): string =>
  [year, make, model].filter(Boolean).join(' ');
