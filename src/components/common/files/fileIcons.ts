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

/** What stands for a file that isn't a picture, by the ending of its name: that may be anything, "constructor" too. */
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
export const fileIcons = new Map(Object.entries(icons))
