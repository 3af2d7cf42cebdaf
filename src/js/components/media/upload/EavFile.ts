import type { LaravelDateRecord } from '@/utils/dates';
import { nameOfFile, type TFile } from '../TFile';

/** A file as the platform lists it. */
export interface EavFile {
  id: number;
  name: string;
  /** The file's name when it is sent or opened. */
  basename: string;
  mime: string;
  /** The ending of the file's name, without the dot. */
  extension?: string;
  size?: number | null;
  created_at?: LaravelDateRecord | null;
  updated_at?: LaravelDateRecord | null;
  creator_id?: number;
  /** Who added it. */
  user?: { id: number; fio: string } | null;
  group_id?: number;
  disk?: string;
  hash?: string;
  url?: string;
  public?: boolean;
  state?: number;
  data?: unknown;
}

let lastId = 0;

/** Files picked together are told apart by their ids before the platform has given them any. */
const temporaryId = () => {
  lastId = Math.max(lastId + 1, Date.now());
  return lastId;
};

/** Gives a picked file the shape of one that the platform lists. */
export function convertLocalFileToEavFile(
  localFile: TFile,
  user?: { id?: number | null; fio?: string | null } | null,
): EavFile {
  const name = nameOfFile(localFile);
  return {
    id: temporaryId(),
    name,
    basename: name,
    mime: localFile.type,
    extension: localFile.extension ?? '',
    size: localFile.size ?? null,
    user: user?.id && user.fio ? { id: user.id, fio: user.fio } : { id: 1, fio: '' },
    created_at: null,
    updated_at: null,
    creator_id: 0,
    disk: '',
    hash: '',
    url: '',
    public: false,
    state: 1,
    group_id: 1,
  };
}
