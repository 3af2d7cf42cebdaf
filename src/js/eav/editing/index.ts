export { editPageContext } from './context';
export { EavModelFormsEdit } from './EavModelFormsEdit';
export { makeEditPageModel } from './makeEditPageModel';
export { type EditRows, EditRowsStore, showRows } from './rows';
