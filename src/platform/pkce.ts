import {
  CryptoDigestAlgorithm,
  CryptoEncoding,
  digestStringAsync,
  getRandomBytes,
} from 'expo-crypto';

/**
 * What a sign-in page is told, and what proves later that the same app asked: without the verifier, a
 * code that somebody has caught on its way is worth nothing.
 */
export async function createPkcePair() {
  const codeVerifier = Array.from(getRandomBytes(32), (byte) =>
    byte.toString(16).padStart(2, '0'),
  ).join('');
  const digest = await digestStringAsync(CryptoDigestAlgorithm.SHA256, codeVerifier, {
    encoding: CryptoEncoding.BASE64,
  });
  const codeChallenge = digest.replaceAll('+', '-').replaceAll('/', '_').replace(/=+$/, '');
  return { codeVerifier, codeChallenge };
}
