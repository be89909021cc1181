/** Named one by one, so that the build leaves out the rest of the package. */
export { captureException, init, setUser } from '@sentry/browser';
