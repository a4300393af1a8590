import type { Fleet } from '../../fleet/index.ts'
import { bilingual } from '../../words.ts'

/** The waste of a ship with its value per unit. Some items have empty fields. */
export const newItems = ({ files }: Fleet, index: number) =>
  [
    {
      materialsName: bilingual('旧系泊缆绳', 'Old mooring ropes'),
      durableYear: '6',
      unit: bilingual('根', 'pcs'),
      quantity: 4 + index,
      price: 120,
      appendixFlag: index
        ? ''
        : files.addSamples(
            bilingual('缆绳照片.png', 'Ropes.png'),
            bilingual('检验记录.pdf', 'Inspection record.pdf'),
          ),
      scrapReason: bilingual(
        '外层断丝超过十分之一，两端插接处已变硬；船级社年检时要求更换，岸上无法再作系泊用途。',
        'More than a tenth of the outer yarns are broken and the splices have hardened. The surveyor wants them replaced, and nobody ashore can moor with them.',
      ),
      itemRemark: bilingual('存放在船首物料间，可随时吊下。', 'In the forward store, ready to be landed.'),
    },
    {
      materialsName: bilingual('废旧铜件', 'Old copper parts'),
      durableYear: '',
      unit: bilingual('千克', 'kg'),
      quantity: 86.5,
      price: 42.5,
      appendixFlag: '',
      scrapReason: bilingual('主机大修换下', 'Left over from the overhaul of the main engine'),
      itemRemark: '',
    },
    {
      materialsName: bilingual('报废空调压缩机', 'Worn-out air-conditioning compressor'),
      durableYear: '11',
      quantity: 0,
      price: 850,
      appendixFlag: '',
      scrapReason: '',
      itemRemark: '',
    },
  ].slice(index % 3 ? 1 : 0)
