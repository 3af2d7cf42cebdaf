import { api_endpoint, EHttpStatus, NetworkService } from '@/services/network';

export interface Complaint {
  model: { alias: string; modelId: number };
  report: { description: string };
}

export class ModelComplaintNetworkService extends NetworkService {
  reportModel({ model: { alias, modelId }, report: { description } }: Complaint): Promise<unknown> {
    return this.fetch(
      {
        url: `${api_endpoint}/content-complaint/eav/${encodeURIComponent(alias)}/${modelId}`,
        method: 'POST',
        body: { description },
      },
      { success_status: EHttpStatus.created },
    );
  }
}
