/** Who may open a building's doors for a while without an account, and where they are expected. */
export const visitors = [
  {
    email: 'visitor@example.com',
    street: '1200 West Fulton Market',
    zipCode: '60607',
    apartment: '1204',
  },
];
