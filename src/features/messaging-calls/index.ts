/*
 * What other features and the shell place on their screens. Data comes from `api`, `state`,
 * `records` and `data`:
 *
 *   data/useRequestChat     opens the chat about a maintenance request
 *   api                     getStaff and every other call of the server
 *
 * A de-escalation is asked for by opening APP_DEESCALATION_MODAL with `deescalationCallBack`.
 */
export { OutgoingCallOptionsModal } from './calls/OutgoingCallOptionsModal';
export { useResidentCall } from './calls/useResidentCall';
