/* The card vendor. Its field takes the card that `typeCard` tells; the demo community makes the token. */
const { add, base64Of, bytesOf, http, nothing, settings, utf8 } = phone;

add('StripeSdk', {
  getConstants: () => ({
    API_VERSIONS: { CORE: '2025-01-01', ISSUING: '2025-01-01' },
    SYSTEM_INFO: {},
  }),
  initialise: nothing,
  async createToken() {
    if (!phone.isOnline()) {
      const message =
        'IOException during API request to Stripe (https://api.stripe.com/v1/tokens): Unable to resolve host.';
      return { error: { code: 'Failed', message, localizedMessage: message, type: null } };
    }
    const { number = '4242424242424242' } = phone.card ?? {};
    const body = base64Of(utf8(JSON.stringify({ number, expMonth: 12, expYear: 2032 })));
    const url = `${settings.extra.API_URL.replace('/api/', '')}/sandbox/payments/token`;
    const answer = await http({
      method: 'POST',
      url,
      headers: { 'content-type': 'application/json' },
      body,
    });
    const { id, problem } = JSON.parse(new TextDecoder().decode(bytesOf(answer.body)));
    return problem
      ? { error: { code: 'Failed', type: 'card_error', ...problem } }
      : { token: { id, type: 'Card', livemode: false } };
  },
});
