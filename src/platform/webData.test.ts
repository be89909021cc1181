import { placesOfCookies } from './webData';

test('a cookie is ended wherever a page at the address may have it from', () => {
  expect(placesOfCookies('https://id.shop.example/login')).toEqual([
    '; Path=/; Secure',
    '; Path=/login; Secure',
    '; Path=/login/; Secure',
    '; Domain=id.shop.example; Path=/; Secure',
    '; Domain=id.shop.example; Path=/login; Secure',
    '; Domain=id.shop.example; Path=/login/; Secure',
    '; Domain=shop.example; Path=/; Secure',
    '; Domain=shop.example; Path=/login; Secure',
    '; Domain=shop.example; Path=/login/; Secure',
  ]);
});
