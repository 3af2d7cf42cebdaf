import { action, computed, makeObservable, observable } from 'mobx';
import { isAbortError, readJson, send } from '@/platform/http';
import { ApplicationDeviceInfoService, isOwnAddress } from '@/services/environment';
import { session, type TokenResponse } from '@/stores/mainUser';
import { endSession, getTokens } from './authorization';
import { createUrlWithParams, type UrlParams } from './createUrlWithParams';
import { rejectAbortError } from './FetchErrorRecord';
import { handleNot200Status } from './handleNot200Status';
import { startUpload, type UploadOptions } from './upload';
import { EHttpStatus } from './urls';

export type NetworkStatus = 'isWaiting' | 'isLoading' | 'isSuccess' | 'isError';

export interface RequestRecord {
  url: string;
  method?: string;
  headers?: Record<string, string>;
  /** Sent as JSON unless `dontStringBody` is set. */
  body?: unknown;
  params?: UrlParams;
  dontStringBody?: boolean;
  /** Sends to `url` exactly as it is. */
  dontQueryParams?: boolean;
  /** False resolves with the reply itself. */
  parseJson?: boolean;
  /** Its presence makes the request an upload. */
  fetchProgress?: (part: number) => void;
  cancelRequest?: (abort: () => void) => void;
}

export interface RequestOptions {
  /** Whose tokens to use in place of the stored ones. */
  user_info?: TokenResponse | null;
  success_status?: number | ReadonlySet<number>;
}

/** Requests that one screen sends together do not replace each other. */
const TOGETHER = 100;

export const isSuccessStatus = (
  status: number,
  expected: number | ReadonlySet<number> = EHttpStatus.success,
) => (typeof expected === 'number' ? status === expected : expected.has(status));

/**
 * Sends requests to the platform in the user's name. An object stands for one question: asking it anew aborts the
 * request before. Its state can be observed.
 */
export class NetworkService {
  status: NetworkStatus = 'isWaiting';
  fetching = false;
  hasError = false;
  private controller = new AbortController();
  private abortUpload?: () => void;

  constructor() {
    makeObservable(this, {
      status: observable,
      fetching: observable,
      hasError: observable,
      loading: computed,
      setForceFetching: action.bound,
      setStatus: action.bound,
      setFetching: action.bound,
      setHasError: action.bound,
      fetch: action.bound,
    });
  }

  get loading() {
    return this.fetching;
  }

  setForceFetching(fetching: boolean) {
    this.fetching = fetching;
  }

  setFetching(fetching: boolean) {
    this.fetching = fetching;
  }

  setStatus(status: NetworkStatus) {
    this.status = status;
  }

  setHasError(hasError: boolean) {
    this.hasError = hasError;
  }

  /** Rejects with a `FetchErrorRecord` or an error; never settles when the session has ended. */
  async fetch<Reply>(request: RequestRecord, options: RequestOptions = {}): Promise<Reply> {
    const asked = session.current;
    const tokens = await getTokens(options.user_info);
    const { signal } = this.takeOver();
    this.setStatus('isLoading');
    this.setFetching(true);
    try {
      const reply = await this.send(request, tokens, signal);
      if (isSuccessStatus(reply.status, options.success_status)) {
        const result = request.parseJson === false ? reply : await readJson<Reply>(reply);
        this.setHasError(false);
        return result as Reply;
      }
      if (reply.status !== EHttpStatus.unauthorized) {
        return handleNot200Status(reply.status, reply, await reply.json().catch(() => ({})));
      }
      endSession(asked);
    } catch (failure) {
      this.setHasError(true);
      this.setStatus('isError');
      if (isAbortError(failure)) return new Promise((_, reject) => rejectAbortError(reject));
      throw failure;
    } finally {
      this.setStatus(this.hasError ? 'isError' : 'isSuccess');
      this.setFetching(false);
    }
    // Every screen is about to be replaced: neither success nor failure of this request concerns anyone.
    return new Promise(() => {});
  }

  /** A new upload of an object aborts the one before. */
  upload(url: string, options: UploadOptions): Promise<Response> {
    this.abortUpload?.();
    const { abort, reply } = startUpload(url, options);
    this.abortUpload = abort;
    return reply;
  }

  private takeOver() {
    this.controller.abort();
    const controller = new AbortController();
    setTimeout(() => {
      this.controller = controller;
    }, TOGETHER);
    return controller;
  }

  private send(request: RequestRecord, tokens: TokenResponse | null, signal: AbortSignal): Promise<Response> {
    const { method, fetchProgress, cancelRequest } = request;
    const url = request.dontQueryParams
      ? request.url
      : createUrlWithParams(request.url, request.params).replace(/\/$/, '');
    const headers: Record<string, string> = {
      Accept: 'application/json',
      'Content-Type': 'application/json',
      ...ApplicationDeviceInfoService.getDefaultHeadersForRequest(),
      ...(isOwnAddress(url) &&
        ApplicationDeviceInfoService.getAuthorizationHeaderField({
          tokenType: tokens?.token_type ?? '',
          accessToken: tokens?.access_token ?? '',
        })),
      ...request.headers,
    };
    const body = (request.dontStringBody ? request.body : JSON.stringify(request.body)) as
      | XMLHttpRequestBodyInit
      | undefined;
    // Only the client itself knows the boundary between the parts of a form.
    if (body instanceof FormData) delete headers['Content-Type'];
    return fetchProgress
      ? this.upload(url, { method, headers, body, onProgress: fetchProgress, cancelRequest })
      : send(url, { method, headers, body, signal });
  }
}
