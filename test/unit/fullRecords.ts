import { Application } from '../../local-platform/engine/application';
import { fieldTypes } from '../../local-platform/engine/fieldTypes';
import { rightsOf } from '../../local-platform/engine/rights';
import type { Row } from '../../local-platform/engine/row';
import type { Field } from '../../local-platform/engine/template';
import { World } from '../../local-platform/engine/world';
import { placeAt, STATIONS } from '../../local-platform/geo/places';
import { DICTIONARIES } from '../../local-platform/samples/dictionaries';
import { PORTRAITS } from '../../local-platform/samples/pictures';

/** An entry that has been deleted from its dictionary. */
const DELETED = 9999;

/** Values such as other programs write them. Of a field's options the last comes first. */
function valuesFor(field: Field, { started }: World): unknown[] {
  const { external_id, type, options, possibleType, multiple, refs = [] } = field;
  const [alias = ''] = refs;
  const text = (value: string) => ({ value, ...(possibleType && { type: possibleType }) });
  const addresses = [text('one@example.ru'), text('two@example.ru')];
  const entries = multiple ? [1, DELETED] : [DELETED];
  const ids = options?.map(({ id }) => id).reverse() ?? (DICTIONARIES[alias] ? entries : [1, 2]);
  switch (type) {
    case 'string':
    case 'text':
      if (field.isPath) return [];
      return field.isEmail ? addresses : [text(` «${external_id}»,\n <b>&amp; `), text('второе')];
    case 'email':
      return addresses;
    case 'integer':
      return [70_001, 8];
    case 'decimal':
      return [7.25, 8.5];
    case 'money':
      return [{ value: '1234567.89', currency: 'USD' }];
    case 'date':
      return [started.getTime() + 5 * 24 * 3_600_000];
    case 'boolean':
      return [true];
    case 'category':
      return ids;
    case 'phone':
      return [
        { code: '+375', value: '291112233445', type: 'mobile' },
        { code: '+7', value: '9121112233', type: 'mobile' },
      ];
    case 'relation':
      return ids.map((id) => ({ alias: alias === 'user' ? 'users' : alias, id }));
    case 'image':
      return [1, 2].map((one) => ({
        file: PORTRAITS + one,
        tags: ['of-the-site', 'not_advertise'],
        rotate: 0,
      }));
    case 'address':
      return STATIONS.slice(0, 1).map(({ lat, lng }) =>
        fieldTypes.address.sample(placeAt(lat, lng)?.id, field, undefined as never),
      );
    case 'json':
      return [{ value: 'Москва, Тверская улица, 1', data: { country: 'Россия' } }];
    default:
      return [];
  }
}

function fill(application: Application, row: Row, world: World) {
  for (const field of application.fieldsOf(application.template(row.template))) {
    const { external_id, type, system, multiple } = field;
    // The samples have only roubles, Russian numbers, photos without tags, and documents that still exist.
    const isPlain = ['money', 'phone', 'image'].includes(type) || external_id.startsWith('lawDocs');
    if (system || (row.values[external_id]?.length && !isPlain)) continue;
    const values = valuesFor(field, world);
    if (values.length) row.values[external_id] = multiple ? values : values.slice(0, 1);
  }
}

/** Leaves no field of the sample records empty. Returns a function for the state of the platform asked last. */
export function fillRecords() {
  const asked = jest.spyOn(World.prototype, 'askedAt');
  const getWorld = () => asked.mock.contexts.at(-1) as World;
  const filled = new WeakSet<Application>();
  const { get } = Object.getOwnPropertyDescriptor(Application.prototype, 'rows')!;
  jest.spyOn(Application.prototype, 'rows', 'get').mockImplementation(function (this: Application) {
    const rows: Map<number, Row> = get!.call(this);
    if (!filled.has(this)) {
      filled.add(this);
      for (const row of rows.values()) fill(this, row, getWorld());
    }
    return rows;
  });
  return getWorld;
}

/** For each template of an application a record with somebody who may edit it. */
export const editableRecords = (world: World, alias: string) => {
  const application = world.application(alias)!;
  const rows = [...application.rows.values()];
  return application.templates.flatMap((template) => {
    const own = rows.filter((row) => row.template === template.id);
    const editable = world.accounts.flatMap((user) =>
      own
        .filter((row) => rightsOf(world, application, row, user).edit)
        .map((row) => ({ template, row, user })),
    );
    return editable.slice(0, 1);
  });
};
