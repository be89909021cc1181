/* What other features place on their screens. */
export { AnswerImagePicker } from './booking/answers/AnswerImagePicker';
