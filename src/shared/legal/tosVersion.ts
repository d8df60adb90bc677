/** Of the terms of service that riders accept now. */
export const getTOSVersion = () => 5 as const;
