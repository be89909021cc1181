export { default as buildingDrawing } from './building.jpg';
