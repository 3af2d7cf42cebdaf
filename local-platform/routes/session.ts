import { type ApiContext, jsonBody, routes } from '../engine/api';
import { authUser } from '../engine/authUser';
import { invalid, requiredText } from '../engine/refusal';
import { APPLICATIONS } from '../samples/applications';
import { COMPANIES, POSITIONS } from '../samples/organization';

/** The data at the start of a session, and the user's own settings. */
export default routes((api, world) => {
  api.get('/service/initialize/data', (c) => {
    const user = c.get('user');
    const settings = world.userSettings.get(user.id);
    const system_conferences = world.conferences
      .of(user.id)
      .flatMap((conference) => (conference.owner ? world.conferences.show(conference, user.id) : []));
    return c.json({
      data: {
        authUser: { ...authUser(user, world.portrait(user.id)), system_conferences },
        position: { data: POSITIONS },
        companies: { data: COMPANIES },
        applications: Object.fromEntries(
          APPLICATIONS.map(({ alias, title, type, hiddenFrom }) => [
            alias,
            { type, title, permissions: { show_menu_item: !hiddenFrom?.includes(user.role) } },
          ]),
        ),
        // Without settings the platform sends an empty list, not an empty object.
        userSettings: settings ?? [],
      },
    });
  });

  api.post('/service/initialize/save-settings', async (c) => {
    const settings = await jsonBody(c);
    if (Array.isArray(settings)) {
      throw invalid({ settings: ['Ожидается запись настроек.'] });
    }
    world.userSettings.set(c.get('user').id, settings);
    return c.json({ status: 'ok' });
  });

  const token = async (c: ApiContext) => requiredText((await jsonBody(c)).token, 'token');
  api.put('/cloud-message/device-token', async (c) => {
    world.deviceTokens.set(await token(c), { userId: c.get('user').id, origin: world.origin });
    return c.json({ status: 'ok' }, 201);
  });
  api.delete('/cloud-message/device-token', async (c) => {
    const device = await token(c);
    // Another user may have signed in on the device since.
    if (world.deviceTokens.get(device)?.userId === c.get('user').id) world.deviceTokens.delete(device);
    return c.json({ status: 'ok' });
  });
});
