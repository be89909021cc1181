/** The drawing itself: a tenth of the picture's size, on the way to the first screen. */
export { default as buildingDrawing } from '../../../assets/artwork/building.svg';
