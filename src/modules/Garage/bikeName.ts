import type { Bike } from '@/model/records';

/** Year, make and model, without the nickname: "1994 Drossel R 850". */
export const bikeName = ({ year, make, model }: Bike): string =>
  [year, make, model].filter(Boolean).join(' ');
