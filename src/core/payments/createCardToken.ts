import { endsWithin } from '@/core/requests/endsWithin';
import { RequestFailure, textOf } from '@/core/requests/failures';
import { createToken } from '@/platform/cardPayments';

const LIMIT = 60_000;

const refusal = (message: string) => new RequestFailure('refused', { message });

/**
 * A one-time token for the card that is in the field now. Make it when the button is pressed, and anew
 * for each attempt. When it fails, nobody has been charged.
 */
export async function createCardToken(): Promise<string> {
  const { id, problem } = await endsWithin(LIMIT, createToken()).catch((failure) => {
    throw refusal(textOf(failure) || 'An unexpected error occurred.');
  });
  // The vendor's own text speaks of modes and keys.
  if (problem?.declineCode === 'live_mode_test_card') throw refusal('Invalid card added');
  if (problem) throw refusal(problem.message || 'An unexpected error occurred.');
  if (!id) throw refusal('Stripe token creation failed.');
  return id;
}
