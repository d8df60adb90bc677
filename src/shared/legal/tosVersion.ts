/** Of the terms of service that riders accept now. */
export const getTOSVersion = (): number => 5;
