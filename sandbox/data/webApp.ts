/** The markets that deliver to a building. `link` is completed with the sandbox's own address. */
export const groceryMarkets = () => [
  { id: 1, buildingId: 1, name: 'Larkspur Pantry', link: '/sandbox/pages/market/Larkspur-Pantry' },
  { id: 2, buildingId: 1, name: 'Corner Greens', link: '/sandbox/pages/market/Corner-Greens' },
];

export const groceryProducts = [
  { name: 'Sourdough bread', price: 6.5 },
  { name: 'Oat milk', price: 4.2 },
  { name: 'Free-range eggs', price: 5.8 },
  { name: 'Tomatoes', price: 3.4 },
  { name: 'Ground coffee', price: 11.9 },
];
