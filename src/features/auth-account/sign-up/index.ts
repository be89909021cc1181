/** One module, so that a bad connection can't stop anybody between two steps. */
export { SignUpCommunityCode } from './SignUpCommunityCode';
export { SignUpEmail } from './SignUpEmail';
export { SignUpPersonalData } from './SignUpPersonalData';
