/*
 * Builds the order of an extract from three linked sources: the chosen object, a typed address and
 * the result picked from an address search. Choosing an object starts a lookup, whose answer picks
 * the flow and either fills the address and number or puts the address into the search input. The
 * debounced input text starts a search, and picking a result fills the same two fields. `awaited`
 * holds at most one request of each kind, so an answer counts only while its request is still the
 * one stored.
 */
import { action, makeObservable, observable, reaction, runInAction } from 'mobx';
import {
  AbstractFieldRelationFormController,
  AbstractFieldTextFormController,
  type BlocksOfFieldsProps,
  BlocksOfFieldsStore,
  ownField,
} from '@/eav/forms';
import type { RelationValue } from '@/eav/model';
import { singleSteps } from '@/eav/steps';
import { tellFailure } from '@/services/network';
import { userReference } from '../../stepOptions';
import { AbstractFieldCustomAddressFormController } from './AbstractFieldCustomAddressFormController';
import { type FoundAddress, findAddressByObjectRealty, findByAddress } from './requests';

/** Where the cadastral number comes from: from the object, or from a search by address. */
type Flow = 'cadastral' | 'address';

type Question = 'lookup' | 'search';

/** A new order of an extract. Its number and address always belong to the chosen object or address. */
export class EgrnStepCreationStore extends BlocksOfFieldsStore {
  currentFlow: Flow = 'address';
  private readonly customAddress = new AbstractFieldCustomAddressFormController({
    ...ownField('custom_address', 'Адрес объекта'),
    storeProps: {},
    Component: 'StepCustomAddressComponent',
  });
  /** The last request of each kind, while it is running. */
  private readonly awaited = new Map<Question, Promise<unknown>>();

  constructor(props: BlocksOfFieldsProps) {
    super(props);
    const { customAddress, mapFields } = this;
    const [object, type, number] = ['objectRealty', 'type', 'cadastralNumber'].map((id) => mapFields.get(id));
    mapFields.set(customAddress.key, customAddress);
    this.blocks = [];
    // Both flows end with the number. The address flow puts the address search before it, because
    // there the number has to come from a picked result.
    this.templateBlocksMap = new Map<Flow, ReturnType<typeof singleSteps>>([
      ['cadastral', singleSteps(object, type, number)],
      ['address', singleSteps(object, type, customAddress, number)],
    ]);
    makeObservable<this, 'setPlace'>(this, { currentFlow: observable, setPlace: action });

    // Runs at once, so an object that is already chosen when the store is created is looked up
    // too. After that only a change of the id runs it again.
    reaction(
      () => this.object?.id,
      () => this.lookUpObject(),
      { fireImmediately: true },
    );
    reaction(
      () => customAddress.inputModel.debouncedValue,
      (text) => this.search(text),
    );
    // Removing the choice gives undefined here, which empties both fields.
    reaction(
      () => customAddress.store.selectedItems[0],
      (found) => this.setPlace(found),
    );
  }

  override get currentTemplateId(): Flow {
    return this.currentFlow;
  }

  override getEntityToCreate(mainUserId: number, onlySelected = false) {
    // The spread comes first, so the address and user set here replace any of the same name from
    // the base class.
    return {
      ...super.getEntityToCreate(mainUserId, onlySelected),
      address: this.textOf('address')?.value,
      user: userReference(mainUserId),
    };
  }

  private get object(): RelationValue['value'] | undefined {
    const field = this.mapFields.get('objectRealty');
    const item = field instanceof AbstractFieldRelationFormController && field.store.selectedItems[0];
    return item ? (item.initialData as Partial<RelationValue>).value : undefined;
  }

  private lookUpObject() {
    const { object, customAddress } = this;
    // Results for the previous object must not get into the order for this one.
    customAddress.resetSearch();
    this.setPlace(undefined);
    // Needed even when no new lookup follows: a late answer for the previous object then finds no
    // stored request and is dropped.
    this.forget('lookup');
    if (!object?.full_address_text) {
      this.currentFlow = 'address';
      return;
    }
    void this.ask('lookup', findAddressByObjectRealty(object.id), (found) => {
      // An answer with a number leads to the cadastral flow and fills both fields. One with an
      // address but an empty number leads to the address flow, where its address becomes the
      // search text. After a failure `found` is undefined, and the user has to type the address.
      this.currentFlow = found?.cadastralNumber ? 'cadastral' : 'address';
      if (found?.cadastralNumber) this.setPlace(found);
      else if (found) customAddress.inputModel.onChangeText(found.address);
    });
  }

  private search(text: string) {
    const { customAddress } = this;
    // Comes before the check for an empty text, so clearing the input also cancels a running
    // search and its results cannot appear afterwards.
    this.forget('search');
    if (!text) return customAddress.showFound([]);
    void this.ask('search', findByAddress(text), (found) => {
      if (found?.length) customAddress.showFound(found);
    });
  }

  /** Passes the answer to `take`, or nothing after a failure. Ignores replaced and cancelled requests. */
  private async ask<T>(question: Question, request: Promise<T>, take: (answer: T | undefined) => void) {
    // Compares the promises themselves. If A is stored and B replaces it, A ends while the map
    // holds B, so A is ignored and does not end the loading state of B.
    const isAwaited = () => this.awaited.get(question) === request;
    this.awaited.set(question, request);
    this.setIsFetchingData(true);
    // A caught failure becomes undefined, so `take` still runs and the request is still forgotten.
    // The failure of a replaced request is not shown.
    const answer = await request.catch((failure) => void (isAwaited() && tellFailure(failure)));
    if (!isAwaited()) return;
    // Code after an await is outside any earlier action, so the changes need an action of their
    // own, which also makes observers see them together.
    runInAction(() => {
      take(answer);
      this.forget(question);
    });
  }

  private forget(question: Question) {
    this.awaited.delete(question);
    // With a lookup and a search both running, the end of one leaves one entry in the map, so the
    // loading state stays on until the other ends.
    this.setIsFetchingData(this.awaited.size > 0);
  }

  /**
   * Writes both fields in one action, so the number is never seen beside the address of another
   * place. Without a place both become empty texts.
   */
  private setPlace(found: FoundAddress | undefined) {
    this.textOf('address')?.setValue(found?.address ?? '');
    this.textOf('cadastralNumber')?.setValue(found?.cadastralNumber ?? '');
  }

  private textOf(external_id: keyof FoundAddress) {
    const field = this.mapFields.get(external_id);
    return field instanceof AbstractFieldTextFormController ? field.store.selectedItems[0] : undefined;
  }
}
