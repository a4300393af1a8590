import {
  IconFile,
  IconFileTypeDoc,
  IconFileTypePdf,
  IconFileTypePpt,
  IconFileTypeTxt,
  IconFileTypeXls,
  IconFileTypeZip,
  IconFileZip,
  IconGif,
  IconMail,
} from '@tabler/icons-vue'

const icons = {
  doc: IconFileTypeDoc,
  docx: IconFileTypeDoc,
  xls: IconFileTypeXls,
  xlsx: IconFileTypeXls,
  pdf: IconFileTypePdf,
  ppt: IconFileTypePpt,
  pptx: IconFileTypePpt,
  txt: IconFileTypeTxt,
  file: IconFile,
  eml: IconMail,
  zip: IconFileTypeZip,
  gif: IconGif,
  rar: IconFileZip,
}
/** Icons by file extension. A Map, since an extension can be any text, such as "constructor". */
export const fileIcons = new Map(Object.entries(icons))
