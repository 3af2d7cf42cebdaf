import { type ExternalObjectModel, externalObjectAlias } from '@/configs/external-object';
import { api_eav_endpoint, NetworkService } from '@/services/network';

/** Asks the platform to make an object of the agency of another site's listing. */
export class CreateObjectRealtyFromExternalObject extends NetworkService {
  readonly modelId: number;

  constructor({ externalObjectModel }: { externalObjectModel: Pick<ExternalObjectModel, 'id'> }) {
    super();
    this.modelId = externalObjectModel.id;
  }

  createObjectRealty({ entity }: { entity: Record<string, unknown> }) {
    return this.fetch({
      url: `${api_eav_endpoint}/${externalObjectAlias}/create-object-realty`,
      method: 'POST',
      body: { ...entity, external_object_id: this.modelId },
    });
  }
}
