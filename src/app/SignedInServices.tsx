/** Runs only while somebody is signed in. */
export const SignedInServices = () => null;
