import {
  type BlocksOfFieldsProps,
  BlocksOfFieldsStore,
  creationConverterToSectionsFormController,
  type FormGeneratorConfig,
  type FormListRef,
  FormSave,
  numberedBlocks,
} from '@/eav/forms';
import type { EavModel, InitData } from '@/eav/model';
import { type CreationReply, EavCreationNetworkLayer, type Entity } from '@/eav/requests';

/** The configuration for creating an application's records on one page. */
export interface OnePageConfig<Store extends BlocksOfFieldsStore = BlocksOfFieldsStore> {
  formGeneratorConfig: FormGeneratorConfig;
  customStore?: (props: BlocksOfFieldsProps) => Store;
  /** Changes the init data for the fields. The store gets the unchanged data. */
  parseInitData?: (initData: InitData) => InitData;
  /** The last part of the request's path. `success_status` is the only status that counts as its success. */
  createType?: string;
  success_status?: number;
}

interface Start {
  initData: InitData;
  /** A record that the new one refers to, in the field with the name of its application. */
  fromEavModel?: EavModel;
  listRef?: FormListRef;
}

/** A new record's form, and the one request that sends it. */
export class OnePageCreation<Store extends BlocksOfFieldsStore = BlocksOfFieldsStore> {
  readonly store: Store;
  readonly network: EavCreationNetworkLayer;
  private readonly saver = new FormSave();

  constructor(config: OnePageConfig<Store>, { initData, fromEavModel, listRef }: Start) {
    const { formGeneratorConfig, customStore, parseInitData, createType, success_status } = config;
    const sections = creationConverterToSectionsFormController({
      config: formGeneratorConfig,
      props: parseInitData?.(initData) ?? initData,
      preFilledValues:
        fromEavModel && new Map([[fromEavModel.application.alias, [fromEavModel.getValueToCreation()]]]),
    });
    const props: BlocksOfFieldsProps = {
      blocks: numberedBlocks(sections),
      multiple_config: formGeneratorConfig.multipleConfig,
      ref: listRef,
      initApplication: initData,
    };
    this.store = customStore ? customStore(props) : (new BlocksOfFieldsStore(props) as Store);
    this.store.applyChangesToInit();
    this.network = new EavCreationNetworkLayer({
      alias: initData.application.alias,
      createType,
      success_status,
    });
  }

  /** The record has been created. The form is about to close, and must not create another one. */
  private get isMade(): boolean {
    return this.network.status === 'isSuccess';
  }

  get loading(): boolean {
    return this.saver.saving || this.isMade;
  }

  get isUnsaved(): boolean {
    return this.store.didChange && !this.isMade;
  }

  /** Returns the answer; nothing while loading, or if the user has been told why no record was created. */
  async send(additionalEntity?: Entity): Promise<CreationReply | undefined> {
    if (this.loading) return undefined;
    const result = await this.saver.create(this.store, {
      onlySelected: true,
      unseen: (messages) => JSON.stringify(messages),
      send: (body) => this.network.createModel({ entity: { ...body, ...additionalEntity } }),
    });
    return result.outcome === 'saved' ? result.reply : undefined;
  }
}
