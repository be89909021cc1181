import { createFormDataWithImageArrays } from '@/core/utils/formData';
import type { Picture } from '@/platform/photos';
import { getActivities, submitActivityImages } from '../api';
import type { LoyaltyActivityRecord } from '../records';

/** Sends what the activity asks for: the photos, or the text or link. */
export async function submitProof(
  { id, verificationMethod: method }: LoyaltyActivityRecord,
  images: Picture[],
  text: string,
) {
  const evidence = {
    image: { evidenceImages: images },
    text: { evidenceText: text },
    link: { evidenceLink: text },
  };
  const form = createFormDataWithImageArrays({ activityId: id, ...(method && evidence[method]) });
  try {
    await submitActivityImages(form);
  } catch (failure) {
    // Only the answer may have got lost. The server takes a proof once, so sending again can't help.
    const { pending, completed } = (await getActivities()).data;
    if (![...pending, ...completed].some((activity) => activity.id === id)) throw failure;
  }
}
