/** The version of the terms of service that riders have to accept. */
export const getTOSVersion = () => 5 as const;
