/*
 * Shows an office as a record with one relation field, its responsible broker, and only to users
 * of that same office. An unknown id gives 404, another office 403.
 */
import { routes } from '../engine/api';
import { Refusal } from '../engine/refusal';
import { OFFICES } from '../samples/organization';
import { EMPLOYEES } from '../samples/people';

// Files are loaded in the order of their names, so this route comes before those of all records.
export default routes((api, world) => {
  api.get('/eav/office/:id{[0-9]+}', (c) => {
    const office = OFFICES.find(({ id }) => id === Number(c.req.param('id')));
    if (!office) throw new Refusal(404);
    if (office.id !== c.get('user').officeId) throw new Refusal(403);
    // The broker is matched by company, so offices of one company share the first one listed. With
    // no match the field stays, with an empty list of values.
    const broker = EMPLOYEES.find(({ role, companyId }) => role === 'Broker' && companyId === office.company);
    const values = broker ? [world.relationValue({ alias: 'users', id: broker.id })] : [];
    return c.json({
      data: {
        id: office.id,
        title: office.title,
        alias: 'office',
        application: { alias: 'office', title: 'Офисы' },
        fields: [
          { external_id: 'responsible_broker', type: 'relation', label: 'Ответственный брокер', values },
        ],
      },
    });
  });
});
