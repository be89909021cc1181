export { nameOf } from '@/core/utils/text';
