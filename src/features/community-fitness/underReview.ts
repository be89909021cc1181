/** What the success page tells whoever's post has to be approved first. */
export const UNDER_REVIEW = {
  headerText: 'Post has been submitted',
  successText:
    'Your post was sent for review to the on-site property management team. Once approved or denied, you will be notified by email.',
};
