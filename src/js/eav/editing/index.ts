export { editPageContext } from './context';
export { EavModelFormsEdit } from './EavModelFormsEdit';
export { type EditPage, makeEditPageModel } from './makeEditPageModel';
export { type EditRows, EditRowsStore, showRows } from './rows';
