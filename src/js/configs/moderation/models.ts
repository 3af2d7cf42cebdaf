/*
 * Registers ModerationModel for both the card and the list, so both know the flag.
 */
import { application, type RecordInputs } from '@/eav/applications';
import { ModerationModel, moderationAlias } from './ModerationModel';

const model = (inputs: RecordInputs) => new ModerationModel(inputs.model, inputs.initData);

application(moderationAlias, { cardModel: model, listModel: model });
