import type { Envelope } from '../../api/request'
import { crewSelfInspectionInfo, ismTemplateInfo, type SelfInspectionRecord } from '../../api/system'
import { getFleetOptions } from '../../app/options'
import type { RouteName } from '../../routes'
import { loadOptions, type OptionItem, option } from '../../utils/options'
import { type FieldRow, fieldRow } from '../common/rows/fields'

/** The differences between the checklists of a watch and the quarterly ones of a ship. */
export interface InspectionKind {
  titles: { add: string; edit: string; detail: string }
  opens: { edit: RouteName; detail: RouteName }
  /** The right to edit a saved checklist. */
  right: string
  functionFlag: '1' | '2'
  /** What a template belongs to: a department or a ship. `missing` is the error message if none is chosen. */
  owner: { label: string; missing: string; options: () => OptionItem[] }
  templates: (owner: string) => OptionItem[]
  template: (owner: string, inspectionItems: string) => Promise<Envelope<SelfInspectionRecord>>
  /** `missing` is the error message if no period is chosen. */
  period: { label: string; missing: string }
  /** The read-only rows, with the given dates among them. */
  facts: (record: SelfInspectionRecord, dates: FieldRow[]) => FieldRow[]
}

/** A template is identified by its name. Several templates have the same code, which only determines the period. */
const templateOption = ({ inspectionItems }: { inspectionItems?: string | null }) =>
  option(inspectionItems, inspectionItems)

export const inspectionKinds: Record<'onDuty' | 'ship', InspectionKind> = {
  onDuty: {
    titles: {
      add: 'systemModular.systemSecurity.onDutySelfInspectionAdd',
      edit: 'systemModular.systemSecurity.onDutySelfInspectionEdit',
      detail: 'systemModular.systemSecurity.onDutySelfInspectionDetail',
    },
    opens: { edit: 'beOnDutySecurityEdit', detail: 'beOnDutySecurityDetail' },
    right: 'selfInspection.add',
    functionFlag: '1',
    owner: {
      label: 'systemModular.systemSecurity.inspectionObject',
      missing: '请选择检查对象',
      options: () =>
        loadOptions(
          () => ismTemplateInfo.getDeptInfo(),
          (row) => option(row.checkObject, row.checkObjectId),
        ),
    },
    templates: (checkObjectId) =>
      loadOptions(() => ismTemplateInfo.getItems({ checkObjectId }), templateOption),
    template: (checkObjectId, inspectionItems) =>
      crewSelfInspectionInfo.getTemplate({ templateType: '1', checkObjectId, inspectionItems }),
    period: { label: 'systemModular.systemSecurity.inspectionDate', missing: '请选择检查日期' },
    facts: (record, dates) => [
      fieldRow('systemModular.systemSecurity.inspectionItems', record.inspectionItems),
      fieldRow('systemModular.systemSecurity.inspectionObject', record.checkObject),
      fieldRow('systemModular.systemSecurity.inspectionFrequency', record.inspectionFrequency),
      ...dates,
    ],
  },
  ship: {
    titles: {
      add: 'systemModular.systemSecurity.shipSelfInspectionAdd',
      edit: 'systemModular.systemSecurity.shipSelfInspectionEdit',
      detail: 'systemModular.systemSecurity.shipSelfInspectionDetail',
    },
    opens: { edit: 'shipSelfSecurityEdit', detail: 'shipSelfSecurityDetail' },
    right: 'shipInspection.add',
    functionFlag: '2',
    owner: {
      label: 'common.vesselName',
      missing: '请选择船舶',
      options: getFleetOptions,
    },
    templates: (vesselId) => loadOptions(() => ismTemplateInfo.getTemplateItem({ vesselId }), templateOption),
    template: (vesselId, inspectionItems) =>
      crewSelfInspectionInfo.getTemplateShip({ templateType: '2', vesselId, inspectionItems }),
    period: { label: 'systemModular.systemSecurity.inspectionQuarter', missing: '请选择检查季度' },
    facts: (record, dates) => [
      fieldRow('common.vesselName', record.vesselName),
      ...dates,
      fieldRow('systemModular.systemSecurity.inspectionItems', record.inspectionItems),
    ],
  },
}

/** Returns the edit screen unless the checklist has been submitted. */
export const inspectionScreen = ({ opens }: InspectionKind, { statusFlag }: SelfInspectionRecord) =>
  statusFlag === '' || statusFlag === '01' ? opens.edit : opens.detail
