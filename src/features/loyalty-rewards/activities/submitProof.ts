import { endsWithin } from '@/core/requests/endsWithin';
import { LOOK_LIMIT } from '@/core/requests/patience';
import { createFormDataWithImageArrays } from '@/core/utils/formData';
import type { Picture } from '@/platform/photos';
import { getActivities, submitActivityImages } from '../api';
import type { LoyaltyActivityRecord } from '../records';

export type Proof = { images: Picture[]; text: string };

/** Where the proof of an activity waits until it was sent. */
export const proofDraft = (activityId: number) => `activity ${activityId}: proof`;

/** What an activity can ask for, and the field that the server takes it in. */
const PROOFS = {
  image: { title: 'Upload photos', field: 'evidenceImages' },
  text: { title: 'Activity Approval Text', field: 'evidenceText' },
  link: { title: 'Provide Approval Link', field: 'evidenceLink' },
};

/** None for a method that this version of the app doesn't know: then no proof is asked for. */
export function proofOf({ verificationMethod: method }: LoyaltyActivityRecord) {
  return method && Object.hasOwn(PROOFS, method) ? { method, ...PROOFS[method] } : undefined;
}

/** Sends the photos, or the text or link. */
export async function submitProof(activity: LoyaltyActivityRecord, evidence: Picture[] | string) {
  const { id } = activity;
  const proof = proofOf(activity);
  const form = createFormDataWithImageArrays({
    activityId: id,
    ...(proof && { [proof.field]: evidence }),
  });
  const isThere = async () => {
    const { pending, completed } = (await getActivities()).data;
    return [...pending, ...completed].some((one) => one.id === id);
  };
  await submitActivityImages(form).catch(async (failure) => {
    // Only the answer may have got lost, also that of an earlier try: the server takes a proof once.
    if (!(await endsWithin(LOOK_LIMIT, isThere()).catch(() => false))) throw failure;
  });
}
