import { config } from '@/core/config';
import { NavigationService } from '@/core/navigation';
import { removeBuildingTypeData, setBuildingTypeData } from '@/core/session/sessionKeys';
import { openServicePage } from './openServicePage';

afterEach(() => removeBuildingTypeData());

test.each([
  ['https://fit.example/a?t={token}&u={token}', 'https://fit.example/a?t=a%2Fb&u={token}'],
  [`${config.API_URL}page/{token}`, `${config.API_URL}page/a%2Fb`],
  // Others on the way could read it there.
  ['http://fit.example/?t={token}', 'http://fit.example/?t={token}'],
  ['fit.example/menu', 'https://fit.example/menu'],
])('opens %s', async (link, opened) => {
  const navigate = jest.spyOn(NavigationService, 'navigate').mockReturnValue();
  await setBuildingTypeData(['a/b', 'Client', '1', '2']);
  await openServicePage({ link, name: 'Fitness' });
  // A browser that opens it gets no token.
  const outsideLink = expect.not.stringContaining('a%2Fb');
  expect(navigate).toHaveBeenCalledWith('WebViewer', {
    link: opened,
    outsideLink,
    name: 'Fitness',
  });
});
