import type { Envelope } from '../../api/request'
import { crewSelfInspectionInfo, ismTemplateInfo, type SelfInspectionRecord } from '../../api/system'
import { getFleetOptions } from '../../app/options'
import type { RouteName } from '../../routes'
import { loadOptions, type OptionItem, option } from '../../utils/options'
import { type FieldRow, fieldRow } from '../common/rows/fields'

/** What tells the checklists of a watch and those of a ship's quarter apart. */
export interface InspectionKind {
  titles: { add: string; edit: string; detail: string }
  opens: { edit: RouteName; detail: RouteName }
  /** Without it a saved checklist can't be saved again. */
  right: string
  functionFlag: '1' | '2'
  /** What a template belongs to: what it is called, what to say when none is chosen, and which there are. */
  owner: { label: string; missing: string; options: () => OptionItem[] }
  templates: (owner: string) => OptionItem[]
  template: (owner: string, inspectionItems: string) => Promise<Envelope<SelfInspectionRecord>>
  /** What the period is called, and what to say when there is none. */
  period: { label: string; missing: string }
  /** What is only read, with the dates where they stand among it. */
  facts: (record: SelfInspectionRecord, dates: FieldRow[]) => FieldRow[]
}

/** Templates of one owner are known by their names; their codes only tell the period. */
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

/** A checklist that hasn't been submitted can still be edited. */
export const inspectionScreen = ({ opens }: InspectionKind, { statusFlag }: SelfInspectionRecord) =>
  statusFlag === '' || statusFlag === '01' ? opens.edit : opens.detail
