import type { AssessmentRecord } from '../../api/crew'
import { type FieldRow, fieldRow } from '../common/rows/fields'

// What several documents of crewing say alike.

/** A state that is only known by the server's word for it. */
export const statusRow = (of?: { status?: string | null } | null): FieldRow =>
  fieldRow('crewManage.common.status', of?.status)

export const crewName = (of: { seafarerName?: string | null }): FieldRow =>
  fieldRow('crew.crewLibrary.nameOfCrew', of.seafarerName)

/** What the assessments of some weeks and those of a year begin with. */
export const assessed = (assessment: AssessmentRecord): FieldRow[] => [
  statusRow(assessment),
  fieldRow('crew.evalManagement.table.regularTitle', assessment.assessmentName),
]
