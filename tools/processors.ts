import { availableParallelism } from 'node:os';

const processors = availableParallelism();

/** Then one check follows the other; else they run side by side. */
export const isSmallMachine = processors < 4;

/** How many programs a check may keep busy. Beside others it takes half of what is there. */
export const atOnce = isSmallMachine ? processors : Math.ceil(processors / 2);
