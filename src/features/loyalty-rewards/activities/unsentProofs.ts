import { onSessionEnd } from '@/core/store';
import type { Picture } from '@/platform/photos';

/** Proofs that are being written, or that the server hasn't taken: whoever has left the page finds them there again. */
export const unsentProofs = new Map<number, { images: Picture[]; text: string }>();

onSessionEnd(() => unsentProofs.clear());
