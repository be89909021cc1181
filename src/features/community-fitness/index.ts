/* What other features place on their screens. */
export { AddPostCard } from './feed/AddPostCard';
