import { CurrentEnvironment } from '@/services/environment';

export const baseURL = CurrentEnvironment.baseUrl;
export const api_endpoint = `${baseURL}/api`;
export const api_eav_endpoint = `${api_endpoint}/eav`;
export const java_api_endpoint = `${CurrentEnvironment.javaBaseUrl}/api`;
export const java_eav_endpoint = `${java_api_endpoint}/eav`;

export const API_URLS = { UPLOAD: `${api_endpoint}/upload` } as const;
export const API_EAV_URLS = { AUTOCOMPLETE: `${api_eav_endpoint}/autocomplete` } as const;
export const AUTH_URLS = { TOKEN: `${baseURL}/oauth/token` } as const;

/** The back-ends that can answer for records. */
export enum EEndpointEnvironment {
  java = 'java',
  php = 'php',
}

export enum EHttpStatus {
  success = 200,
  created = 201,
  unauthorized = 401,
}

// An alias can come from a link that anybody has written: it must stay one segment of the path.
const segment = encodeURIComponent;

const recordUrl = (alias: string, path?: string) =>
  `${api_eav_endpoint}/${segment(alias)}${path === undefined ? '' : `/${path}`}`;

export const getSearchUrl = (alias: string, subPath?: string) =>
  `${recordUrl(alias, subPath === undefined ? undefined : segment(subPath))}/search`;

export const getApplicationInitUrl = ({ application }: { application: string }) =>
  recordUrl(application, 'init');

export const getCreationUrl = ({
  application,
  createType = 'create',
}: {
  application: string;
  createType?: string;
}) => recordUrl(application, createType);

interface RecordAddress {
  application: string;
  id: string | number;
}

export const getItemDataUrl = ({ application, id }: RecordAddress) => recordUrl(application, segment(id));

export const getChangeItemDataUrl = ({
  application,
  id,
  specificField,
}: RecordAddress & { specificField?: string }) =>
  specificField
    ? `${getItemDataUrl({ application, id })}/${segment(specificField)}`
    : getItemDataUrl({ application, id });
