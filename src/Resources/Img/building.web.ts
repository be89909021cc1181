/** Half the size, on the way to the first screen. The drawing itself would be smaller, but slower. */
export { default as buildingDrawing } from './building.webp';
