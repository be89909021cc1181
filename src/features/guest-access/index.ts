/* What other features place or draw. The guests themselves are in `data` and `state`. */
export { GuestCard } from './GuestCard';
